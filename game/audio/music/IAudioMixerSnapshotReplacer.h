#pragma once

namespace rooftop {

enum class MixerSnapshotType;

// Changes the mix where the player stands, a moment after he came or went. One place at a time has it: until it is left,
// others are ignored.
class IAudioMixerSnapshotReplacer
{
public:
	virtual ~IAudioMixerSnapshotReplacer() = default;

	virtual void AddSnapshotReplacementWithDelay(MixerSnapshotType snapshotType, MixerSnapshotType replacement) = 0;
	virtual void RemoveSnapshotReplacementWithDelay(MixerSnapshotType replacement) = 0;
};

} // namespace rooftop
