// The page that `npm run bench` compares the app with. It renders 300 plain tiles with React and does nothing else.
import { memo, useSyncExternalStore } from "react";
import { createRoot } from "react-dom/client";
import "./tiles.css";

class Reading {
  degrees = 68;
  listeners = new Set();

  read = () => this.degrees;
  follow = (listener) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };
  change(degrees) {
    this.degrees = degrees;
    for (const listener of this.listeners) listener();
  }
}

const readings = Array.from({ length: 300 }, () => new Reading());
globalThis.changeTile = (position, degrees) => readings[position].change(degrees);

const Tile = memo(({ reading, name }) => {
  const degrees = useSyncExternalStore(reading.follow, reading.read);
  return (
    <button type="button" className="tile" data-tile-type="plain">
      <svg viewBox="0 0 24 24" aria-hidden="true">
        <path d="M10 14V6a2 2 0 0 1 4 0v8a4 4 0 1 1-4 0" />
      </svg>
      <span>
        <strong>{name}</strong>
        <small>{degrees}°</small>
      </span>
    </button>
  );
});

createRoot(document.getElementById("root")).render(
  <div className="tiles">
    {readings.map((reading, position) => (
      <Tile key={position} reading={reading} name={`Room ${position + 1}`} />
    ))}
  </div>,
);
