#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "game/missions/IndicatorType.h"

namespace rooftop {

struct AnimationClip;

// How one kind of marker looks on the screen. Places are in pixels, distances in metres.
struct IndicatorConfig
{
	IndicatorType Type = IndicatorType::Fight;
	SpriteAssetId Icon;
	SpriteAssetId HighlightIcon;
	Vector2 Offset;
	Vector2 RootOffset;
	float MinIndicatorShowDistance = 0;
	bool ShowArrow = false;
	std::shared_ptr<const AnimationClip> HighlighAnimation;
	bool PlayHighlightAnimation = false;
	bool PlayAppearAnimation = false;
	bool PlayIconAnimation = false;
	Color IconColor = {1, 1, 1, 1}; // also the colour of its beacon
	Color HighlightColor = {1, 1, 1, 1};
	Color ArrowColor = {1, 1, 1, 1};
	Vector2 DistancePosition = {0, -60};
	bool ShowDistanceOffScreen = false;
	bool ShowIconOffScreen = false;
	float MinDistanceShowDistance = 0;

	DESCRIBED(IndicatorConfig)
};

struct IndicatorSetConfig
{
	List<Owned<IndicatorConfig>> IndicatorSettingsList = Empty;
	float TempFilterRadius = 0; // metres; what is so near when a mission ends is marked after all else
	float IndicatorsVisibilityCalculationIntervalInSeconds = 0;
	float IndicatorsHeroSenseHighlightDurationInSeconds = 0;

	const IndicatorConfig& Get(IndicatorType type) const; // throws if the type isn't authored

	DESCRIBED(IndicatorSetConfig)
};

} // namespace rooftop
