import { Heading } from "ov-components/Heading";
import { Divider } from "ov-components/ItemList/Divider";
import { Item, type ItemProps } from "ov-components/ItemList/Item";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import { type ComponentPropsWithoutRef, Fragment } from "react";

interface ItemListProps {
  id: string;
  /** Each item needs an id that is unique within the list. */
  items: ItemProps[];
  showDividers?: boolean;
  title?: string;
  style?: StylesObject;
  /** Wraps the rows in a `div` with these attributes. */
  itemsWrapperProps?: ComponentPropsWithoutRef<"div"> | null;
}

export function ItemList({ id, items, showDividers, title, style, itemsWrapperProps }: ItemListProps) {
  const rows = items.map((item, index) => (
    <Fragment key={item.id}>
      <Item {...item} />
      {showDividers && index < items.length - 1 && <Divider />}
    </Fragment>
  ));

  return (
    <div
      data-component-name="ItemList"
      data-component-prop-title={title}
      data-component-prop-id={id}
      style={style}
    >
      {title && <Heading label={title} />}
      {itemsWrapperProps ? <div {...itemsWrapperProps}>{rows}</div> : rows}
    </div>
  );
}
