/*
 * Turns an amount of danger into the colour and size of a set of icons. The indicator limits the
 * amount and skips tiny changes, then each icon evaluates its own curves.
 */
#include "game/units/animator/DangerIndicator.h"

#include "engine/rendering/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <cmath>

namespace rooftop {

DESCRIBE(DangerSprite, Sprite, Gradient, ScaleProgress, BaseScale, TargetScale)
DESCRIBE_DERIVED(DangerIndicator, Component, Icons)

void DangerSprite::SetThreat(float threat) const
{
	if (!Sprite)
		return;
	Sprite->Color = Gradient.Evaluate(threat);
	// With a base scale of 1 and a target of 3, a progress of 0.25 gives 1.5.
	const float progress = std::clamp(ScaleProgress.Evaluate(threat), 0.0f, 1.0f);
	Sprite->Object().SetLocalScale(BaseScale + (TargetScale - BaseScale) * progress);
}

void DangerIndicator::SetActive(bool isActive)
{
	for (const DangerSprite& icon : Icons)
		if (icon.Sprite)
			icon.Sprite->SetEnabled(isActive);
}

void DangerIndicator::SetThreat(float amount)
{
	const float threat = std::clamp(amount, 0.0f, 1.0f);
	// The stored value stays as it was when a step is skipped, so small steps add up until they
	// reach 0.001.
	if (std::abs(threat - _currentThreat) < 0.001f)
		return;
	_currentThreat = threat;
	for (const DangerSprite& icon : Icons)
		icon.SetThreat(threat);
}

} // namespace rooftop
