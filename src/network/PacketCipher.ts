import { gcm } from "@noble/ciphers/aes.js";
import { concatBytes, randomBytes, utf8ToBytes } from "@noble/ciphers/utils.js";

const NONCE = 12;
/** To ask the system for chance takes longer than to seal a small packet, so it gives enough for so many. */
const NONCES = 64;

/**
 * Seals and opens packets with AES-256-GCM: a fresh nonce in front, the tag behind. It works at once, not
 * by promises, since records are handled in the order in which they arrive.
 */
export class PacketCipher {
	private readonly key: Uint8Array;
	private chance = new Uint8Array();

	/** The key is a text of 32 ASCII characters. */
	constructor(key: string) {
		this.key = utf8ToBytes(key);
	}

	seal(packet: Uint8Array): Uint8Array {
		if (!this.chance.length) this.chance = randomBytes(NONCES * NONCE);
		const nonce = this.chance.subarray(0, NONCE);
		this.chance = this.chance.subarray(NONCE);
		return concatBytes(nonce, gcm(this.key, nonce).encrypt(packet));
	}

	/** Throws when the packet was changed on its way, or sealed with another key. */
	open(packet: Uint8Array): Uint8Array {
		return gcm(this.key, packet.subarray(0, NONCE)).decrypt(
			packet.subarray(NONCE),
		);
	}
}
