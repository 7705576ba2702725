/*
 * Holds back replacements of the mix by the delay from the settings, then passes them on to the
 * music manager.
 */
#pragma once

#include "game/audio/music/IAudioMixerSnapshotReplacer.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class IMusicManager;
struct MainThemesSettings;

class AudioMixerSnapshotReplacer final : public IAudioMixerSnapshotReplacer
{
public:
	AudioMixerSnapshotReplacer(const MainThemesSettings& settings, IMusicManager& music) : _settings(settings), _music(music) {}

	void AddSnapshotReplacementWithDelay(MixerSnapshotType snapshotType, MixerSnapshotType replacement) override;
	void RemoveSnapshotReplacementWithDelay(MixerSnapshotType replacement) override;

private:
	// Settings and music are only referenced, and the waiting callbacks use them through this
	// object, so both must outlive it.
	const MainThemesSettings& _settings;
	IMusicManager& _music;
	bool _isSetSnapshotStarted = false; // a replacement is due or there
	CoroutineContainer _changeSnapshot; // a later change takes its place
};

} // namespace rooftop
