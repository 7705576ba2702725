/*
 * Runs one sequence that fades and moves three panels while the tree's anchors slide, with events
 * at its start and end. The list of heroes and the tabs go the opposite way to the details.
 * Everything is inserted at time 0, so only delays and durations tell the parts apart.
 */
#include "ui/heroes/SkillsAnimatedView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"
#include "studio/tweens/TweenUtility.h"

namespace rooftop {

DESCRIBE(MovingPanel, Panel, FadeDuration, FadeDelay, MovementDuration, MovementDelay, VisiblePosition, HiddenPosition)
DESCRIBE_DERIVED(SkillsAnimatedView, ViewPart, CharactersList, TabsList, SkillDetails, SkillTree,
	CollapsedHorizontalAnchors, ExpandedHorizontalAnchors, SkillTreeMovementDuration)

CanvasGroup& MovingPanel::Group() const { return Panel->Object().FindOrAdd<CanvasGroup>(); }

void MovingPanel::JoinTo(Sequence& sequence, bool isVisible) const
{
	Tween fade = TweenUtility::FadeTo(Group(), isVisible ? 1.0f : 0.0f, FadeDuration);
	Tween move = Tween::To(*Panel, &Rectangle::Position, &Rectangle::SetPosition,
		isVisible ? VisiblePosition : HiddenPosition, MovementDuration);
	sequence.Insert(0, fade.SetEase(Ease::Linear).SetDelay(FadeDelay));
	sequence.Insert(0, move.SetEase(Ease::Linear).SetDelay(MovementDelay));
}

void SkillsAnimatedView::PlayAnimation(bool opens)
{
	// A new call replaces the running sequence, so that two don't pull the same panels in opposite
	// directions.
	_sequence.Kill();
	_sequence = Sequence::Create();
	_sequence.SetUnscaled().SetTarget(*this);
	// Here x and y are the left and right anchors: by default the tree goes from 0.3 and 0.7 to
	// 0.1 and 0.5 of the parent's width, moved but not resized.
	const Vector2 anchors = opens ? ExpandedHorizontalAnchors : CollapsedHorizontalAnchors;
	auto read = [](const Rectangle& tree) { return Vector2{tree.AnchorMin.x, tree.AnchorMax.x}; };
	auto set = [](Rectangle& tree, Vector2 anchors) { tree.SetAnchors({anchors.x, 0}, {anchors.y, 1}); };
	_sequence.Insert(0, Tween::To(*SkillTree, read, set, anchors, SkillTreeMovementDuration).SetEase(Ease::Linear));
	CharactersList.JoinTo(_sequence, !opens);
	TabsList.JoinTo(_sequence, !opens);
	SkillDetails.JoinTo(_sequence, opens);
	// The tabs take clicks again only when closing has ended, and lose them only when opening has
	// ended.
	_sequence.OnComplete([this, opens] {
		OnAnimationComplete.Raise(opens);
		TabsList.Group().IsInteractable = !opens;
	});
	OnAnimationStart.Raise(opens);
}

} // namespace rooftop
