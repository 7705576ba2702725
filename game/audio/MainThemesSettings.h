#pragma once

#include "game/audio/MixerSnapshotType.h"
#include "game/audio/MusicTheme.h"

#include <optional>
#include <string>

namespace rooftop {

struct AudioClip;
struct AudioMixerSnapshot;

struct MusicThemeData
{
	MusicTheme theme = MusicTheme::Default;
	std::shared_ptr<const AudioClip> clip;

	DESCRIBED(MusicThemeData)
};

struct MixerSnapshotData
{
	MixerSnapshotType mixerSnapshotType = MixerSnapshotType::Default;
	std::shared_ptr<const rooftop::AudioMixerSnapshot> AudioMixerSnapshot;
	List<std::string> ViewNames = Empty; // windows that sound like this, by their mediators

	DESCRIBED(MixerSnapshotData)
};

// The music of the game, and how everything is mixed. Times are in seconds.
struct MainThemesSettings
{
	float SwitchThemeFadeOutDuration = 0;
	float SwitchThemeFadeInDuration = 0;
	List<MusicThemeData> MusicThemeDataSet = Empty;
	List<MixerSnapshotData> MixerSnapshotForScreen = Empty;
	float SwitchThemeDelay = 0;         // authored, but nobody waits for it
	float SnapshotTransitionDuration = 0;
	float ThemeVolume = 1;
	float SnapshotReplacementDelay = 0; // before a place changes the mix

	const std::shared_ptr<const AudioClip>& GetAudioClip(MusicTheme theme) const;
	const std::shared_ptr<const AudioMixerSnapshot>& GetAudioMixerSnapshot(MixerSnapshotType type) const;

	// None for windows that leave the mix as it is.
	std::optional<MixerSnapshotType> FindMixerSnapshotForScreen(const std::string& viewName) const;

	// Every theme and every mix must be there, since anybody may ask for them.
	void Check() const;

	DESCRIBED(MainThemesSettings)
};

} // namespace rooftop
