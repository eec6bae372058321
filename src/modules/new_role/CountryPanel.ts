/*
 * Presents one chosen country. `show` puts the lord and the row of heads back at their starting
 * places, fills in the pictures and texts for that country and slides both in; once the lord has
 * arrived, the bubble speaks his greeting. A tap on a head makes the same bubble say that hero's
 * line. `stepAside` takes away bubble, select button and heads, and the next `show` brings them
 * back, so the two can alternate on one node. The picture lists are indexed by country number.
 */
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { resources } from "#engine/Resources";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { ease, stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { picturePath } from "#utils/picturePath";
import { type Country, GENERAL_IDS } from "./countries";
import { SpeechBubble } from "./SpeechBubble";

const LORD = { from: -1200, to: -400 };
/**
 * `from` is a height, the other two are x: the heads drop from y 600 to 0 at x 200, and later
 * leave sideways to x 1000.
 */
const HEADS = { x: 200, from: 600, away: 1000 };

/** A country seen from near: its lord, who greets the player, and five of its heroes. */
export class CountryPanel extends Component {
	/** Pictures by country: frames of the heroes' heads, the lords, and the countries' names. */
	_headFrames: readonly string[] = [];
	_lords: readonly string[] = [];
	_names: readonly string[] = [];

	/** Has the pictures at hand before they are needed. */
	prepare(): void {
		for (const path of [...this._headFrames, ...this._lords, ...this._names]) {
			// Gaps are allowed, since a list indexed by country may hold nothing at 0.
			if (!path) continue;
			resources.preload(path, "picture");
			this.atEnd(() => resources.release(path, "picture"));
		}
	}

	show(country: Country): void {
		const { node, lord, heads, bubble } = this;
		node.active = node.need("select").active = true;
		bubble.hush();
		// A slide still running for the country before would pull at the lord too, and end with
		// the wrong greeting.
		stopTweens(lord);
		lord.x = LORD.from;
		lord.scaleX = country === COUNTRY_TYPE.SHU ? -1 : 1;
		lord.ensure(Sprite).path = this._lords[country] ?? "";
		node.part("name", Sprite).path = this._names[country] ?? "";
		this.fillHeads(country);
		tween(lord)
			.to(0.5, { x: LORD.to }, ease.sineOut)
			.call(() => bubble.say(text(`talk${country}`)))
			.start();
		stopTweens(heads);
		// This also brings x back from `HEADS.away`, where `stepAside` left it.
		heads.position.set(HEADS.x, HEADS.from);
		heads.opacity = 0;
		tween(heads).to(0.3, { y: 0, opacity: 255 }, ease.sineOut).start();
	}

	/** Makes room for the name: the lord stays, all else goes. */
	stepAside(): void {
		const { heads, node } = this;
		this.bubble.hush();
		node.need("select").active = false;
		stopTweens(heads);
		tween(heads).to(0.4, { x: HEADS.away, opacity: 0 }, ease.sineIn).start();
	}

	private get lord(): SceneNode {
		return this.node.need("zhugong");
	}

	private get heads(): SceneNode {
		return this.node.need("general_list");
	}

	private get bubble(): SpeechBubble {
		return this.node.part("say_bg", SpeechBubble);
	}

	private fillHeads(country: Country): void {
		const frame = this._headFrames[country] ?? "";
		for (const [i, button] of this.heads.all(Button).entries()) {
			const hero = app.staticData.preLoaded.getGeneralById(
				GENERAL_IDS[country][i] ?? 0,
			);
			const head = button.node;
			head.part("frame", Sprite).path = frame;
			head.part("name_txt", Label).text = hero?.name ?? "";
			head.part("head_icon", Sprite).replaceBy(picturePath(hero?.icon));
			// A place without a hero shows an empty name and cannot be tapped.
			button.interactable = hero !== undefined;
			// The key joins country and place: the second head of country 1 says `new.role.11`.
			button.onClick(() => this.bubble.say(text(`${country}${i}`)));
		}
	}
}

const text = (name: string) =>
	app.staticData.preLoaded.getLangByKey(`new.role.${name}`);
