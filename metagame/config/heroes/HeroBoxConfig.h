/*
 * Declares the config record of a hero box.
 */
#pragma once

#include "base/records/Describe.h"
#include "metagame/info/IHeroBoxInfo.h"

namespace rooftop {

// Adds no fields to IHeroBoxInfo, so it can be handed out as one.
struct HeroBoxConfig : IHeroBoxInfo
{
	DESCRIBED(HeroBoxConfig)
};

} // namespace rooftop
