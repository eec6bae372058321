/*
 * Ties a slider and a percentage label to each kind of volume: loading copies the current volume
 * into both, and sliding sets the new volume and writes its label again.
 */
import { VolumeTypeEnum } from "#core/config/VolumeTypeEnum";
import { setVolume, volumeOf } from "#core/manager/playerSettings";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Slider } from "#engine/Slider";

/** How loud music and effects are. */
export class SettingAudioView extends Component {
	override onLoad(): void {
		for (const kind of Object.values(VolumeTypeEnum)) {
			const slider = this.node.part(`${kind}/slider`, Slider);
			slider.progress = volumeOf(kind);
			slider.onSlide((volume) => {
				setVolume(kind, volume);
				this.write(kind, volume);
			});
			this.write(kind, slider.progress);
		}
	}

	private write(kind: VolumeTypeEnum, volume: number): void {
		// The volume is a fraction, so 0.456 is shown as 46%.
		this.node.part(`${kind}/value`, Label).text =
			`${Math.round(volume * 100)}%`;
	}
}
