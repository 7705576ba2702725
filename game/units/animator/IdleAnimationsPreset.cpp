#include "engine/animation/AnimationClip.h"

namespace rooftop {

namespace {

// Tells authors which number stands for which idle animation. The game doesn't read it.
struct IdleAnimations
{
	int Index = 0;
	std::shared_ptr<const AnimationClip> Clip;

	DESCRIBED(IdleAnimations)
};

struct IdleAnimationsPreset
{
	List<IdleAnimations> Idles = Empty;

	DESCRIBED(IdleAnimationsPreset)
};

} // namespace

DESCRIBE(IdleAnimations, Index, Clip)
DESCRIBE(IdleAnimationsPreset, Idles)

} // namespace rooftop
