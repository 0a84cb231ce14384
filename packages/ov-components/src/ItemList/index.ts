export { Divider } from "./Divider";
export { Item, type ItemProps } from "./Item";
export { ItemList } from "./ItemList";
