/*
 * Declares a skill icon whose look follows its SkillUpgradeState. Each state has its own
 * background sprite and icon colour: Unavailable goes with Locked, Available with CanUpgrade and
 * Purchased with MaxLevel.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "ui/core/View.h"
#include "ui/heroes/SkillDetailsViewModel.h"

namespace rooftop {

class SkillIconView : public View<SkillIconView, SkillIconViewModel>
{
public:
	Ref<Image> SkillIcon;
	Ref<Image> Background; // may be missing
	SpriteAssetId UnavailableSkillBackground;
	Color UnavailableSkillColor;
	SpriteAssetId AvailableSkillBackground;
	Color AvailableSkillColor;
	SpriteAssetId PurchasedSkillBackground;
	Color PurchasedSkillColor;

	void SetSkillState(SkillUpgradeState state);

	DESCRIBED(SkillIconView)

private:
	void Show(const SpriteAssetId& background, const Color& color);
};

} // namespace rooftop
