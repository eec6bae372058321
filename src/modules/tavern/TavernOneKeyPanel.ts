/*
 * Lets the player choose whom an automatic run talks to and how many times, and starts that run by
 * an event. On opening, the toggles are filled from the role's tavern settings; nothing is written
 * back before `confirm`. The settings are then stored at once, because the question that follows
 * depends on them, while the count, the saving and the start wait for the player's consent.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { SUPREMACY_FUNTION_TYPE as Gate } from "#core/enum/SupremacyEnum";
import { TAVERN_NPC_TYPE } from "#core/enum/TavernEnum";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { fillPlaces } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { EditBox } from "#engine/EditBox";
import { Label } from "#engine/Label";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import { digitsOf } from "#utils/digitsOf";
import { mostText } from "#utils/runs";
import { ask } from "#utils/spend";
import { warn } from "#utils/ui";
import { runPrice } from "./tavernActions";

/** Where each setting's toggle stands, and the stage that it needs. */
const SWITCHES = [
	["isDrink", "toggleContainer/toggleDrink"],
	["isGeneral", "guests/toggleGeneral"],
	["isSpeGeneral", "guests/toggleSpeGeneral", Gate.INSIGHT_PURPLE],
	["isNpc", "guests/toggleGodAll", Gate.TAVERN_GOD],
	["isBackNpc", "toggleLayout/toggleSpeGod", Gate.TAVERN_GOD],
] as const;
/**
 * Label colour of a toggle whose stage isn't open yet.
 */
const LOCKED = "#6f645a";

/** Sets up a run of automatic talks, and starts it. */
export class TavernOneKeyPanel extends PopView {
	/** By the god's guest id. */
	private readonly gods = new Map<number, Toggle>();

	override init(): void {
		const { tavern } = app.role;
		// Shows the opposite of `isDrink`. It has no entry in SWITCHES, since `confirm` reads the
		// setting from the drink toggle alone.
		prepare(this.toggle("toggleContainer/toggleCity"), !tavern.isDrink);
		for (const [setting, path, gate] of SWITCHES)
			prepare(this.toggle(path), tavern[setting], gate);
		this.prepareGods();
		// When editing ends, the text is replaced by the number that was understood, so the player
		// sees the count that will be used. Text without digits becomes 0.
		this.box.onEnd(() => {
			this.box.text = this.count;
		});
		const buttons = this.node.part("bg/body/buttons", ConfirmRow);
		const gild = () => {
			buttons.confirm.isReady = this.count > 0;
		};
		buttons.onConfirm(() => this.confirm());
		this.box.onChange(gild);
		// Called once by hand, so that the button is right before the first change of the text.
		gild();
	}

	private get box(): EditBox {
		return this.node.part("bg/body/talkTimesPanel/editbox", EditBox);
	}

	private get count(): number {
		return Number(digitsOf(this.box.text));
	}

	private toggle(path: string): Toggle {
		return this.node.part(`bg/body/${path}`, Toggle);
	}

	private prepareGods(): void {
		const all = this.toggle("guests/toggleGodAll");
		const activityGuests = this.toggle("toggleLayout/toggleSpeGod");
		const toggles = this.node.need("bg/body/toggleLayout").all(Toggle);
		const rows = app.staticData.npcDialog.getInfosByType(TAVERN_NPC_TYPE.GOD);
		// The toggle for activity guests stands in the same container. Without this filter it
		// would be paired with a god and given his name.
		const ofGods = toggles.filter((one) => one !== activityGuests);
		fillPlaces(ofGods, rows, (toggle, god) => {
			const isChosen = app.role.tavern.autoNpcList.includes(god.ident);
			prepare(toggle, isChosen, Gate.INSIGHT_PURPLE);
			toggle.node.part("text", Label).text = god.name;
			toggle.onToggle(() => {
				// The common toggle is on just when each god and the activity guests are on; one
				// god switched off clears it.
				all.isOn = [...this.gods.values(), activityGuests].every(
					({ isOn }) => isOn,
				);
			});
			this.gods.set(god.ident, toggle);
		});
		all.onToggle(({ isOn }) => {
			// `toggles` still contains the toggle for activity guests, so that one follows too.
			for (const toggle of toggles) toggle.isOn = isOn;
		});
	}

	private confirm(): void {
		const { count } = this;
		const { tavern } = app.role;
		if (!count) {
			warn(lang("dialog.recruit.autotalkingexplain"));
			return;
		}
		for (const [setting, path] of SWITCHES)
			tavern[setting] = this.toggle(path).isOn;
		// Keeps the ids of the gods that are on: with 3, 5 and 8 on the panel and 5 off, the list
		// is 3 and 8.
		tavern.autoNpcList = [...this.gods].flatMap(([id, { isOn }]) =>
			isOn ? id : [],
		);
		// `autoCount` has to be set before the event, because the listener that starts the run
		// works out its price and its number of searches from it.
		const run = () => {
			tavern.autoCount = count;
			app.role.sendGameConfigData();
			events.emit(EventEnum.TAVERN_AUTO_DRINK);
			this.disposeSelf();
		};
		// `awaitsAnybody` is read after the settings above were stored, so it judges the new
		// choice. With nobody chosen, a message takes the place of the question and `run` isn't
		// offered.
		ask(() =>
			tavern.awaitsAnybody
				? {
						question: `${lang("dialog.tavern.text28")}\n${mostText(runPrice(count))}`,
						run,
					}
				: "请选择交谈对象",
		);
	}
}

/**
 * A toggle without a gate is open to everyone. A locked one still shows its stored value but can't
 * be pressed.
 */
function prepare(toggle: Toggle, isOn: boolean, gate?: Gate): void {
	const isOpen =
		gate === undefined || app.role.supremacy.isFunctionOpen(gate, false);
	toggle.isOn = isOn;
	toggle.interactable = isOpen;
	toggle.node.part("text", Label).color = isOpen ? colors.body : LOCKED;
}
