#pragma once

#include "base/events/Event.h"
#include "engine/tween/Sequence.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

class CanvasGroup;
class Rectangle;

// A panel that comes and goes. Times are seconds.
struct MovingPanel
{
	Ref<Rectangle> Panel;
	float FadeDuration = 0.3f;
	float FadeDelay = 0.1f;
	float MovementDuration = 0.3f;
	float MovementDelay = 0.1f;
	Vector2 VisiblePosition;
	Vector2 HiddenPosition;

	DESCRIBED(MovingPanel)

	void JoinTo(Sequence& sequence, bool isVisible) const;
	CanvasGroup& Group() const;
};

// Makes room for the details of a skill: the tree moves aside, the list of heroes and the tabs go away.
class SkillsAnimatedView : public ViewPart
{
public:
	MovingPanel CharactersList;
	MovingPanel TabsList;
	MovingPanel SkillDetails;
	Ref<Rectangle> SkillTree;
	Vector2 CollapsedHorizontalAnchors = {0.3f, 0.7f}; // of the tree while there are no details
	Vector2 ExpandedHorizontalAnchors = {0.1f, 0.5f};
	float SkillTreeMovementDuration = 0.3f;

	Event<bool> OnAnimationStart; // whether the details open
	Event<bool> OnAnimationComplete;

	void PlayAnimation(bool opens);

	DESCRIBED(SkillsAnimatedView)

private:
	Sequence _sequence;
};

} // namespace rooftop
