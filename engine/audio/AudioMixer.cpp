/*
 * Keeps a mixer's values and blends them between two snapshots. The blend writes to the live copy
 * of the mixer and passes over values that were set by name, which from then on belong to whoever
 * set them.
 */
#include "engine/audio/AudioMixer.h"

#include "base/Errors.h"
#include "base/maths/Maths.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"
#include "engine/assets/LiveAssets.h"

namespace rooftop {

DESCRIBE(AudioMixer, Values)
RULE(AudioMixer, Values, Needed())
DESCRIBE(AudioMixerSnapshot, Mixer, Values)

float AudioMixer::Get(const std::string& name) const
{
	const float* value = Values.Find(name);
	if (!value)
		throw InvalidOperationException(Format("The mixer has no value {0}.", name));
	return *value;
}

void AudioMixer::Set(const std::string& name, float decibels)
{
	// Called for its exception: without it, the next line would add an unknown name.
	Get(name);
	Values[name] = decibels;
	if (!IsOwnedByOthers(name))
		_ownedByOthers.push_back(name);
}

bool AudioMixer::IsOwnedByOthers(const std::string& name) const
{
	return std::ranges::find(_ownedByOthers, name) != _ownedByOthers.end();
}

void AudioMixerSnapshot::ShowBetween(const AudioMixerSnapshot& from, const AudioMixerSnapshot& to, float part)
{
	AudioMixer& mixer = Live(to.Mixer);
	for (const auto& [name, authored] : to.Mixer->Values)
	{
		if (mixer.IsOwnedByOthers(name))
			continue;
		// The authored value stands in where a snapshot says nothing: from -80 to an authored 0,
		// half way gives -40.
		const float* start = from.Values.Find(name);
		const float* end = to.Values.Find(name);
		mixer.Values[name] = Lerp(start ? *start : authored, end ? *end : authored, part);
	}
}

} // namespace rooftop
