import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { Flash } from "#core/look/Flash";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { levelText } from "#modules/confidant/household";
import { lang } from "#static_data/lang";

/** Seconds in which the bar grows by a hundredth. */
const STEP = 0.016;

/** Her dear level with its experience. A gain fills it level by level, faster the more levels are to come. */
export class DearBar extends Component {
	private person?: ConfidantData;
	private level = 0;
	private exp = 0;

	show(person: ConfidantData): void {
		this.unschedule(this.step);
		person.clearGain();
		this.person = person;
		this.level = person.dearLv;
		this.exp = person.dearExp;
		this.draw(person);
	}

	/** Follows a change of her whom it shows. */
	follow(person: ConfidantData): void {
		if (!person.expAdd && !person.upData.length) this.show(person);
		else {
			this.person = person;
			this.schedule(this.step, STEP);
		}
	}

	private readonly step = () => {
		const { person } = this;
		if (!person) return;
		const limit = person.expLimit(this.level + 1);
		const levelsToCome = person.dearLv - this.level;
		this.exp += Math.ceil(limit / 100) * (levelsToCome + 1);
		if (levelsToCome <= 0 && this.exp >= person.dearExp) {
			this.show(person);
			return;
		}
		if (this.exp >= limit) {
			this.level++;
			this.exp = 0;
			this.node.part("lvUpAni", Flash).play();
		}
		this.draw(person);
	};

	private draw(person: ConfidantData): void {
		const { node, level, exp } = this;
		const isTop = level >= app.staticData.womanLevelJson.getWomanMaxLv();
		const limit = person.expLimit(level + 1);
		const bar = node.part("expProgressBar", ProgressBar);
		bar.progress = isTop ? 1 : exp / limit;
		node.part("level", Label).text = levelText(level);
		node.part("expProgressBar/label", Label).text = isTop
			? lang("wifeandson.arrive100")
			: `${exp}/${limit}`;
	}
}
