/*
 * Sets both size bounds of a particle system from a single power.
 */
#include "studio/effects/EffectElementModificator.h"

#include "base/Errors.h"
#include "base/maths/Maths.h"

namespace rooftop {

DESCRIBE(EffectElementModificator, ParticleSystem)
DESCRIBE_DERIVED(EffectElementModificator3dSize, EffectElementModificator, MinSizeRange, MaxSizeRange)

void EffectElementModificator3dSize::SetPower(float power)
{
	// Powers outside 0 to 1 count as the nearer end, so 1.5 gives the second sizes.
	power = Clamp01(power);
	ParticleSystem->Size.Min = Mix(MinSizeRange[0], MinSizeRange[1], power);
	ParticleSystem->Size.Max = Mix(MaxSizeRange[0], MaxSizeRange[1], power);
}

// SetPower reads the first two sizes of both lists without looking at their counts, so this has to
// hold before it runs. Further sizes are ignored.
void EffectElementModificator3dSize::Check()
{
	if (MinSizeRange.Count() < 2 || MaxSizeRange.Count() < 2)
		throw ConfigurationException("Each range needs two sizes.");
}

} // namespace rooftop
