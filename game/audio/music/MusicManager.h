#pragma once

#include "engine/scene/Component.h"
#include "engine/tween/Tween.h"
#include "game/audio/IMusicManager.h"
#include "game/audio/MixerSnapshotType.h"
#include "game/audio/MixerSwitch.h"
#include "game/audio/MusicTheme.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class AudioSource;
struct AudioClip;
struct AudioMixerSnapshot;
struct MainThemesSettings;

// Music goes on unheard while it is muted. It fades, and mixes blend, on real time.
class MusicManager final : public Component, public IMusicManager
{
public:
	Ref<rooftop::AudioSource> AudioSource;
	MixerSwitch Music; // what the player's choice mutes

	void Construct(const MainThemesSettings& settings);
	void WhenStarted() override;

	bool Enabled() const override;
	void SetEnabled(bool isEnabled) override;
	bool IsMuted() const override { return _isMuted; }
	void SetIsMuted(bool isMuted) override;
	MusicTheme Audio() const override { return _theme; }
	void SetAudio(MusicTheme theme) override;
	void SetMixerSnapshot(MixerSnapshotType type) override;
	void AddMixerSnapshotReplacement(MixerSnapshotType type, MixerSnapshotType replacement) override;
	void RemoveMixerSnapshotReplacement(MixerSnapshotType replacement) override;

	DESCRIBED(MusicManager)

private:
	void FadeIn(const std::shared_ptr<const AudioClip>& clip);
	void BlendToCurrentSnapshot();

	const MainThemesSettings* _settings = nullptr;
	bool _isMuted = false;
	MusicTheme _theme = MusicTheme::Default;
	MixerSnapshotType _currentSnapshotType = MixerSnapshotType::Default; // as it was asked for
	Map<MixerSnapshotType, MixerSnapshotType> _replacements = Empty;
	std::shared_ptr<const AudioMixerSnapshot> _currentSnapshot; // heard, or being blended to
	Tween _switchTheme;
	CoroutineContainer _snapshotTransition;
};

} // namespace rooftop
