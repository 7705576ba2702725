#pragma once

#include "base/Ref.h"

namespace rooftop {

class BaseHeroSenseObject;

// The player looks for what is of interest nearby.
struct HeroSenseActivatedSignal {};

struct EnableHeroSenseObjectHighlightSignal
{
	Ref<BaseHeroSenseObject> HeroSenseObject;
};

struct DisableHeroSenseObjectHighlightSignal
{
	Ref<BaseHeroSenseObject> HeroSenseObject;
};

struct ScannerEffectEndedSignal {};

} // namespace rooftop
