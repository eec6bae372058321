/*
 * Draws one position of the stage as taken, free or resting, and gives a tap a different meaning
 * in each state. A taken position opens the view that removes its general, a free one opens the
 * choice of a general, and a resting one offers to end the rest for a price. The state is worked
 * out in init from general_id and cd_time, so init has to run again whenever either of them
 * changes.
 */
import type { StagePosition } from "#cache/general/stage";
import { GeneralHead } from "#core/common/GeneralHead";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { restPrice } from "#rules/trainingRules";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
import { openView } from "#utils/ui";

/**
 * Seconds left of the rest by the server's clock, since cd_time is the moment at which it ends.
 * Zero or less means that the rest is over.
 */
const restLeft = ({ cd_time }: StagePosition) => cd_time - clock.serverUTCTime;

/** A position of the stage: free, taken, or resting after its general has left. */
export class GeneralAppointPosView extends Component {
	init(position: StagePosition, title: string): void {
		const { node } = this;
		const { type, pos, general_id } = position;
		const general = app.role.general.getGeneralById(general_id);
		// A general on the position outweighs cd_time, so a taken position does not count as
		// resting.
		const isResting = !general_id && restLeft(position) > 0;
		node.part("title", Label).text = title;
		node.part("head", GeneralHead).show(general);
		node.part("level", Label).text = general
			? lang("general.handbook.text8", general.level)
			: "";
		node.need("add").active = !general_id && !isResting;
		node.need("rest").active = isResting;
		// When the time runs out, init runs again with the same arguments. It then finds nothing
		// left of the rest and shows the free state.
		node.part("rest/time", Countdown).run(() => restLeft(position), {
			onEnd: () => this.init(position, title),
		});
		node.ensure(Button).onClick(() => {
			if (general_id) openView(V.GENERAL_POINT_DOWN_GENERAL_VIEW, position);
			else if (isResting) spend(() => endOfRest(position));
			else openView(V.GENERAL_POINT_CHOOSE_GENERAL_VIEW, type, pos);
		});
	}
}

/**
 * Looks the position up anew by type and pos, because the stage may have changed since the row was
 * drawn. It gives null when the position is gone or its rest has ended, and otherwise prices the
 * time that is left at this moment.
 */
function endOfRest(resting: StagePosition): PaidAction | null {
	const { type: pos_type, pos } = resting;
	const position = app.role.general.stage?.inherit_cell.find(
		(one) => one.type === pos_type && one.pos === pos,
	);
	if (!position || restLeft(position) <= 0) return null;
	const price = restPrice(restLeft(position));
	return {
		price,
		isFalling: true,
		refusal: lang("train.auto.train.text4"),
		question: lang("generalAppoint.cell.clearcd", StringUtil.goldstr(price)),
		target: `${pos_type}/${pos}`,
		// This message calls the kind pos_type, while those that appoint and remove a general call
		// it type.
		run: () =>
			send(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD, {
				pos_type,
				pos,
			}),
	};
}
