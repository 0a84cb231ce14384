/** Imports all action handlers, which register themselves when their module is loaded. */
import "./app";
import "./connection";
import "./enrollment";
import "./fingerprint";
import "./location";
import "./network";
import "./news";
import "./pause";
import "./pin";
import "./platform";
import "./polling";
import "./resource";
import "./session";
import "./sonavik";
import "./spinner";
import "./toaster";
import "./video";
