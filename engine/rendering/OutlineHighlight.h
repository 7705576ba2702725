#pragma once

#include "base/maths/Color.h"
#include "engine/scene/Component.h"

namespace rooftop {

enum class SeeThroughMode
{
	WhenHighlighted,
	WhenHidden, // behind other things, highlighted or not
	Never,
};

enum class OutlineVisibility
{
	Everywhere,
	WhereHidden, // behind other things
};

enum class OutlineQuality
{
	Low,
	Medium,
	High,
};

// Makes an object stand out: an outline, a glow along its rim, a layer of colour, a silhouette behind walls.
class OutlineHighlight : public Component
{
public:
	bool IsHighlighted = false; // shows all but the silhouette only then

	float Outline = 0; // 0 to 1, like all strengths
	float OutlineWidth = 1;
	Color OutlineColor = {0, 0, 0, 1};
	int OutlineDownsampling = 1;
	rooftop::OutlineQuality OutlineQuality = OutlineQuality::High;
	rooftop::OutlineVisibility OutlineVisibility = OutlineVisibility::Everywhere;

	float InnerGlow = 0;
	float InnerGlowWidth = 1;
	Color InnerGlowColor = {1, 1, 1, 1};

	float Overlay = 0;
	float OverlayBlending = 1;
	Color OverlayColor = {1, 1, 1, 1};

	SeeThroughMode SeeThrough = SeeThroughMode::Never;
	Color SeeThroughColor = {1, 0, 0, 1};
	float SeeThroughBorderWidth = 0;
	float SeeThroughIntensity = 1;
	float SeeThroughNoise = 0;

	DESCRIBED(OutlineHighlight)
};

ENUM(SeeThroughMode, WhenHighlighted, WhenHidden, Never)
ENUM(OutlineVisibility, Everywhere, WhereHidden)
ENUM(OutlineQuality, Low, Medium, High)

} // namespace rooftop
