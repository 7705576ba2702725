#pragma once

#include "base/records/Describe.h"

#include <string>
#include <vector>

namespace rooftop {

// The volumes that all sources go through, in decibels. Only the live one changes:
//
//     Live(mixer).Set("Music", -80);
class AudioMixer
{
public:
	Map<std::string, float> Values = Empty;

	float Get(const std::string& name) const;

	// From then on snapshots leave the value alone, so that what is muted stays muted.
	void Set(const std::string& name, float decibels);

	DESCRIBED(AudioMixer)

private:
	friend struct AudioMixerSnapshot;

	bool IsOwnedByOthers(const std::string& name) const;

	std::vector<std::string> _ownedByOthers; // names of values that snapshots leave alone
};

// A state that a mixer can be brought into. What it doesn't name is as the mixer's author left it.
struct AudioMixerSnapshot
{
	std::shared_ptr<const AudioMixer> Mixer;
	Map<std::string, float> Values = Empty;

	void Show() const { ShowBetween(*this, *this, 1); }

	// Brings the mixer to a state between the two: `part` is 0 for the first and 1 for the second.
	static void ShowBetween(const AudioMixerSnapshot& from, const AudioMixerSnapshot& to, float part);

	DESCRIBED(AudioMixerSnapshot)
};

} // namespace rooftop
