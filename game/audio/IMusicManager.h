#pragma once

#include "game/core/TemporaryChanges.h"

namespace rooftop {

enum class MixerSnapshotType;
enum class MusicTheme;

// The music, and the mix of everything that is heard.
class IMusicManager
{
public:
	virtual ~IMusicManager() = default;

	// The player's choice, which is kept.
	virtual bool Enabled() const = 0;
	virtual void SetEnabled(bool isEnabled) = 0;

	// Silences the music for a while: around ads, for example.
	virtual bool IsMuted() const = 0;
	virtual void SetIsMuted(bool isMuted) = 0;

	// The theme that plays, or that it fades over to: the town's, as long as nobody has changed it by a `PlayedTheme`.
	virtual MusicTheme Audio() const = 0;
	virtual void SetAudio(MusicTheme theme) = 0;

	virtual void SetMixerSnapshot(MixerSnapshotType type) = 0;

	// From now on one type sounds like another, such as everything by the sea.
	virtual void AddMixerSnapshotReplacement(MixerSnapshotType type, MixerSnapshotType replacement) = 0;
	virtual void RemoveMixerSnapshotReplacement(MixerSnapshotType replacement) = 0;
};

// Whoever wants a theme has it as long as he needs it, and takes back only his own:
//
//     _theme.Set(PlayedTheme(), _music, MusicTheme::Fight);
//     _theme.TakeBack();
using PlayedTheme = ValueOf<&IMusicManager::Audio, &IMusicManager::SetAudio>;

} // namespace rooftop
