/*
 * Puts the shared recharge window under RechargeView with RechargeItem cards, leaving the count
 * field inactive.
 */
import { RechargeItem } from "#modules/recharge/RechargeItem";
import { RechargeView } from "#modules/recharge/RechargeView";
import { RechargeWindow } from "./parts";

export default (
	<RechargeView name="recharge_appstore_ui">
		<RechargeWindow Card={RechargeItem} />
	</RechargeView>
);
