#include "engine/audio/AudioMixer.h"

#include "base/Errors.h"
#include "base/maths/Maths.h"
#include "base/text/Format.h"
#include "engine/assets/LiveAssets.h"

namespace rooftop {

DESCRIBE(AudioMixer, Values)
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
	Get(name);
	Values[name] = decibels;
	if (std::find(_ownedByOthers.begin(), _ownedByOthers.end(), name) == _ownedByOthers.end())
		_ownedByOthers.push_back(name);
}

void AudioMixerSnapshot::ShowBetween(const AudioMixerSnapshot& from, const AudioMixerSnapshot& to, float part)
{
	AudioMixer& mixer = Live(to.Mixer);
	for (const auto& [name, authored] : to.Mixer->Values)
	{
		if (std::find(mixer._ownedByOthers.begin(), mixer._ownedByOthers.end(), name) != mixer._ownedByOthers.end())
			continue;
		const float* start = from.Values.Find(name);
		const float* end = to.Values.Find(name);
		mixer.Values[name] = Lerp(start ? *start : authored, end ? *end : authored, part);
	}
}

} // namespace rooftop
