#pragma once

#include "base/events/Subscription.h"
#include "engine/scene/Component.h"
#include "game/audio/MixerSnapshotType.h"

namespace rooftop {

class IAudioMixerSnapshotReplacer;

// A trigger in which everything sounds different to the player: by the sea, for example. If either of the two vanishes, he
// has left it.
class AudioMixerSnapshotVolume : public Component
{
public:
	MixerSnapshotType snapshotType = MixerSnapshotType::Default;
	MixerSnapshotType replacement = MixerSnapshotType::Default;

	void Construct(IAudioMixerSnapshotReplacer& replacer) { _replacer = &replacer; }
	void WhenTriggerEntered(Collider& other) override;
	void WhenTriggerLeft(Collider& other) override;
	void WhenDisabled() override { Leave(); }

	DESCRIBED(AudioMixerSnapshotVolume)

private:
	void Leave();

	IAudioMixerSnapshotReplacer* _replacer = nullptr;
	Ref<Collider> _player; // while he is inside
	Subscription _playerDisabled;
};

} // namespace rooftop
