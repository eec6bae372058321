/*
 * Gives the points shop tab in its local form.
 */
import { PointExchange } from "./points";

export default <PointExchange isLocal />;
