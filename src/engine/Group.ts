import { Component } from "./Component";

/** A node in a prefab that only holds other nodes. */
export class Group extends Component {}
