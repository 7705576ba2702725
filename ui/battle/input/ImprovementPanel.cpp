/*
 * Shows the icon of the improving skill and switches its colours and circle with that skill's
 * state. Each call that sets it active also starts one pulse, a circle that grows, fades and is
 * then hidden.
 */
#include "ui/battle/input/ImprovementPanel.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"
#include "studio/tweens/TweenUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(ImprovementPanel, ViewBase, Background, Icon, Circle, CircleAnim, InactiveIconColor, ActiveIconColor,
	InactiveBgColor, ActiveBgColor)

void ImprovementPanel::OnBind()
{
	// `Disable` may have switched the object off during an earlier binding.
	Object().SetActive(true);
	Icon->Sprite = ViewModel()->Icon;
}

void ImprovementPanel::Disable() { Object().SetActive(false); }

void ImprovementPanel::SetIsActive(bool isActive)
{
	Background->Color = isActive ? ActiveBgColor : InactiveBgColor;
	Icon->Color = isActive ? InactiveIconColor : ActiveIconColor;
	Circle->SetActive(isActive);
	if (isActive)
		Pulse();
}

void ImprovementPanel::Pulse()
{
	// Otherwise two sequences would drive the scale and fade of the same circle.
	_pulse.Kill();
	SceneObject& circle = CircleAnim->Object();
	circle.SetActive(true);
	ScaleAndFadeAnimationConfig once;
	once.StartScale = Vector3::One;
	once.EndScale = {1.5f, 1.5f, 1.5f};
	once.StartFadeValue = 1;
	once.ScaleDuration = once.FadeDuration = 1;
	// A single run of one second, from full size to one and a half times that.
	once.Loop = 1;
	_pulse = TweenUtility::StartLoopScalingAndFading(circle, *CircleAnim, once);
	// The sequence leaves the circle active, so it is switched off here and on again by the next
	// pulse.
	_pulse.OnComplete([&circle] { circle.SetActive(false); });
}

} // namespace rooftop
