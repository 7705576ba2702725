/*
 * Answers the interface's request for a click sound by playing one fixed key through the global
 * audio player.
 */
#pragma once

#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/SoundKey.h"
#include "ui/effects/PlayClickSoundOnButtonClick.h"

namespace rooftop {

class ClickSound final : public IClickSound
{
public:
	void PlayClickSound() override { GlobalAudioPlayer::PlaySFX(_key); }

private:
	const SoundKey _key{"menuClick"};
};

} // namespace rooftop
