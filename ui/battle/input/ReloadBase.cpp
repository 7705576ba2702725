/*
 * Switches a button's panel, background and animation between available and not, and lets the
 * reload display change its wrapper and icon. Parts that aren't set are skipped.
 */
#include "ui/battle/input/ReloadBase.h"

#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(AvaliableButtonContoller, Panel, Backrgound, ActiveBackrgoundColor, DisabledBackrgoundColor,
	IsActiveAnimation)
DESCRIBE_DERIVED(ReloadBase, Component, Wrapper, Icon)

void AvaliableButtonContoller::SetIsActive(bool isActive) const
{
	if (Panel)
		Panel->SetActive(isActive);
	// Without a background the animation isn't played either, even if it is set.
	if (!Backrgound)
		return;
	Backrgound->Color = isActive ? ActiveBackrgoundColor : DisabledBackrgoundColor;
	if (isActive && IsActiveAnimation)
		IsActiveAnimation->Play();
}

void ReloadBase::SetWrapperActive(bool isActive)
{
	if (Wrapper)
		Wrapper->SetActive(isActive);
}

void ReloadBase::SetSprite(const SpriteAssetId& sprite)
{
	if (Icon.Backrgound)
		Icon.Backrgound->Sprite = sprite;
}

} // namespace rooftop
