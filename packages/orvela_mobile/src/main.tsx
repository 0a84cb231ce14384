document.title = "Vantor";
