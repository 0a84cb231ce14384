/** Loading a module registers its handlers. */
import "./app";
import "./connection";
import "./demo_events";
import "./enrollment";
import "./fingerprint";
import "./location";
import "./network";
import "./news";
import "./pin";
import "./platform";
import "./polling";
import "./resource";
import "./session";
import "./sonavik";
import "./spinner";
import "./toaster";
import "./video";
