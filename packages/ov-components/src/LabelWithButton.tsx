import { Button } from "ov-components/Button";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

const NO_BREAK_SPACE = "\u00a0";

const buttonStyle: StylesObject = {
  backgroundColor: "lightgray",
  color: "rgb(82, 108, 127)",
  padding: "6.65px",
  margin: "4px 4px",
};

interface LabelWithButtonProps {
  label?: string;
  description?: string;
  iconEdit?: ReactNode;
  editButtonLabel?: string;
  handleEditClick?: () => void;
  iconDelete?: ReactNode;
  deleteButtonLabel?: string;
  handleDeleteContact?: () => void;
  /** Hides the delete button, since push notifications can't be deleted. */
  isPushNotifications?: boolean;
}

/** The label and description of a list item, with buttons to edit and delete the item. */
export function LabelWithButton(props: LabelWithButtonProps) {
  return (
    <div style={{ lineHeight: "normal", minWidth: 0, margin: "1em" }}>
      <div data-component-section="label">{props.label}</div>
      <div data-component-section="description" style={{ fontSize: "0.8em" }}>
        {props.description}
      </div>
      <div>
        <Button onTap={props.handleEditClick} style={buttonStyle}>
          {props.iconEdit}
          {props.editButtonLabel}
        </Button>
        {NO_BREAK_SPACE}
        {!props.isPushNotifications && (
          <Button onTap={props.handleDeleteContact} style={buttonStyle}>
            {props.iconDelete}
            {props.deleteButtonLabel}
          </Button>
        )}
      </div>
    </div>
  );
}
