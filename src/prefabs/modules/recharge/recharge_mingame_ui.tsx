/*
 * Puts the shared recharge window under RechargeMingameView with RechargeMingameItem cards, again
 * without an active count field.
 */
import { RechargeMingameItem } from "#modules/recharge/RechargeMingameItem";
import { RechargeMingameView } from "#modules/recharge/RechargeMingameView";
import { RechargeWindow } from "./parts";

export default (
	<RechargeMingameView name="recharge_mingame_ui">
		<RechargeWindow Card={RechargeMingameItem} />
	</RechargeMingameView>
);
