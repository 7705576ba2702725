/*
 * Gives a skill icon one of three looks, chosen by its state. SetSkillState picks a background and
 * a colour, and Show applies them; a value outside the three cases would leave the last look in
 * place.
 */
#include "ui/heroes/SkillIconView.h"

namespace rooftop {

DESCRIBE_DERIVED(SkillIconView, ViewBase, SkillIcon, (Background, Optional), UnavailableSkillBackground,
	UnavailableSkillColor, AvailableSkillBackground, AvailableSkillColor, PurchasedSkillBackground, PurchasedSkillColor)

void SkillIconView::SetSkillState(SkillUpgradeState state)
{
	switch (state)
	{
		case SkillUpgradeState::Locked: return Show(UnavailableSkillBackground, UnavailableSkillColor);
		case SkillUpgradeState::CanUpgrade: return Show(AvailableSkillBackground, AvailableSkillColor);
		case SkillUpgradeState::MaxLevel: return Show(PurchasedSkillBackground, PurchasedSkillColor);
	}
}

void SkillIconView::Show(const SpriteAssetId& background, const Color& color)
{
	if (Background)
		Background->Sprite = background;
	// The colour tints the icon, not the background, so the states still differ where there is no
	// background.
	SkillIcon->Color = color;
}

} // namespace rooftop
