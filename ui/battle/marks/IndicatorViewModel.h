#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "base/maths/Vector2.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/MissionType.h"
#include "ui/core/ComponentViewModelBase.h"

#include <string>

namespace rooftop {

struct AnimationClip;
class SceneObject;
enum class IndicatorType;

// The marker of one target.
struct IndicatorViewModel : ComponentViewModelBase
{
	Property<std::string> Id; // one marker each
	Property<SpriteAssetId> Icon;
	Property<SpriteAssetId> HighlightIcon;
	Property<bool> IsHide;
	Property<bool> ShowArrow; // points to the target while that is off the screen
	Property<Ref<SceneObject>> PlayerTransform;
	Property<Ref<SceneObject>> Target;
	Property<Vector2> Offset; // from the target, in the world
	Property<bool> ShowDistance;
	Property<bool> ShowTimer;
	Property<std::shared_ptr<const AnimationClip>> HighlightAnimation;
	Property<Color> HighlightColor;
	Property<Color> ArrowColor;
	Property<Color> IconColor;
	Property<Vector2> DistancePosition;
	Property<bool> PlayAppearAnimation;
	Property<bool> PlayIconAnimation;
	Property<bool> PlayHighlightAnimation;
	Property<Vector2> RootOffset;
	Property<bool> IsFiltered;          // other markers matter more here

	// Set before the marker is added.
	float Timer = 0;                    // seconds, which the view counts down
	float MinIndicatorShowDistance = 0; // nearer than that it can't be seen
	float MinDistanceShowDistance = 0;  // nearer than that it doesn't say how far it is
	bool ShowIconOffscreen = false;
	bool ShowDistanceOffScreen = false;
	rooftop::IndicatorType IndicatorType{};
	rooftop::MissionFamily MissionFamily = rooftop::MissionFamily::Debug;
	rooftop::MissionType MissionType = rooftop::MissionType::None;

	SHOWN_WITH(ComponentViewModelBase, Icon, HighlightIcon, IsHide, ShowArrow, (ShowDistance, DistanceLabel),
		(ShowTimer, TimerLabel), (HighlightAnimation, HighlightClip), HighlightColor, ArrowColor, IconColor, DistancePosition,
		PlayAppearAnimation, PlayIconAnimation, PlayHighlightAnimation, RootOffset, IsFiltered)
};

} // namespace rooftop
