/*
 * Turns coming and going into delayed changes of the mix. One flag pairs the calls: adding works
 * only while it is down, removing only while it is up. Both use the same coroutine container, so
 * leaving during the delay puts the removal in place of the waiting addition.
 */
#include "game/audio/music/AudioMixerSnapshotReplacer.h"

#include "game/audio/IMusicManager.h"
#include "game/audio/MainThemesSettings.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

void AudioMixerSnapshotReplacer::AddSnapshotReplacementWithDelay(MixerSnapshotType snapshotType, MixerSnapshotType replacement)
{
	// The flag rises at once and not after the delay, so a second arrival is dropped even while
	// the first still waits.
	if (std::exchange(_isSetSnapshotStarted, true))
		return;
	_changeSnapshot.Start(CoroutineExtention::WaitAndStart(_settings.SnapshotReplacementDelay,
		[this, snapshotType, replacement] { _music.AddMixerSnapshotReplacement(snapshotType, replacement); }));
}

void AudioMixerSnapshotReplacer::RemoveSnapshotReplacementWithDelay(MixerSnapshotType replacement)
{
	if (!std::exchange(_isSetSnapshotStarted, false))
		return;
	_changeSnapshot.Start(CoroutineExtention::WaitAndStart(_settings.SnapshotReplacementDelay,
		[this, replacement] { _music.RemoveMixerSnapshotReplacement(replacement); }));
}

} // namespace rooftop
