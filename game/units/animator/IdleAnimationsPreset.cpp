#include "engine/animation/AnimationClip.h"

namespace rooftop {

namespace {

// How somebody stands, by the number of it. Authors note it; nothing reads it.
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
