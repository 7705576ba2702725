#pragma once

#include "base/maths/Color.h"
#include "base/records/Describe.h"
#include "engine/rendering/OutlineHighlight.h"
#include "game/camera/IHeroSenseObject.h"

namespace rooftop {

// How things stand out when the hero's sense has found them. Times are in seconds.
struct HeroSenseObjectConfig
{
	Color HighlightColor = {1, 1, 1, 1};
	float LocationTime = 5; // how long they stand out
	float OutlineWidth = 1;
	int OutlineDownsampling = 1;

	// What follows is only for enemies, who are seen through walls, and fade in and out.
	bool EnableOutline = true;
	float OutlineActivationDuration = 0;
	float OutlineDeactivationDuration = 0;
	rooftop::SeeThroughMode SeeThroughMode = rooftop::SeeThroughMode::WhenHighlighted;
	Color SeeThroughColor = {1, 0, 0, 1};
	float SeeThroughBorderWidth = 0;
	float SeeThroughIntensity = 1;
	float SeeThroughNoise = 0;

	DESCRIBED(HeroSenseObjectConfig)
};

struct HeroSenseObjectsSetConfig
{
	Map<HeroSenseObjectType, HeroSenseObjectConfig> Items = Empty;

	const HeroSenseObjectConfig& GetHighlightConfig(HeroSenseObjectType type) const;

	void Check() const; // each type must be there

	DESCRIBED(HeroSenseObjectsSetConfig)
};

} // namespace rooftop
