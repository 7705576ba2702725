#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "engine/scene/Component.h"

namespace rooftop {

class AnimationPlayer;
class Image;

// The icon on a skill button, which looks another way while the skill can be used.
struct AvaliableButtonContoller
{
	Ref<SceneObject> Panel; // only there while it can be used
	Ref<Image> Backrgound;
	Color ActiveBackrgoundColor = {1, 1, 1, 1};
	Color DisabledBackrgoundColor = {0.5f, 0.5f, 0.5f, 1};
	Ref<AnimationPlayer> IsActiveAnimation;

	void SetIsActive(bool isActive) const;

	DESCRIBED(AvaliableButtonContoller)
};

// A panel on a skill button, which shows when the skill can be used again. Each kind shows only some of this.
class ReloadBase : public Component
{
public:
	Ref<SceneObject> Wrapper; // all that belongs to the panel
	AvaliableButtonContoller Icon;

	void SetWrapperActive(bool isActive);
	void SetSprite(const SpriteAssetId& sprite);
	void SetSpriteActive(bool isActive) { Icon.SetIsActive(isActive); }

	virtual void SetIsActive(bool) {}                     // whether the skill reloads
	virtual void SetStartData(float /*charges*/, float /*maxCharges*/) {}
	virtual void SetCooldown(float /*progress*/, float /*duration*/) {}
	virtual void SetCharges(float /*progress*/, float /*maxCharges*/) {}
	virtual void SetAnimationActive(bool) {}              // whether the skill can be used
	virtual void SetFillProgress(float) {}

	DESCRIBED(ReloadBase)
};

} // namespace rooftop
