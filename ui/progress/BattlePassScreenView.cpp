/*
 * Puts the battle pass model on the screen and sends Close and Buy back to it. Scrolling is left
 * to Track, both for the first show and for snapping to a level. No setter here reads what another
 * has set, so each can be called again by itself.
 */
#include "ui/progress/BattlePassScreenView.h"

#include "base/text/Format.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "engine/scene/SceneObject.h"
#include "ui/progress/RewardRow.h"

namespace rooftop {

DESCRIBE_DERIVED(BattlePassScreenView, ViewBase, CloseButton, TopElements, MiddleElements, BottomElements, Track,
	BuyButton, BuyButtonInfoWrapper, BuyButtonProcessingWrapper, BuyButtonPrice, BuyButtonFullPrice,
	BuyButtonDiscountWrapper, BuyButtonDiscountText, LevelSlider, LevelText, ExperienceText, MiddleSlider, RightSidebar)

void BattlePassScreenView::OnBind()
{
	OnClick(*CloseButton, ViewModel()->Close);
	OnClick(*BuyButton, ViewModel()->Buy);
}

void BattlePassScreenView::FirstShow(int count, const CompleteAction& onComplete)
{
	Track->ShowAll(count, onComplete);
}

void BattlePassScreenView::SnapToCurrentElement(int level) { Track->SnapTo(level); }

void BattlePassScreenView::SetIsPremiumActivated(bool isActivated) { RightSidebar->SetActive(!isActivated); }

void BattlePassScreenView::SetExperience(int level, int experience, int experienceForNextLevel, bool isMaxLevel)
{
	LevelText->Text = Format("{0}<size=55%> lvl", level);
	// The maximum goes first, so the new experience is never put against the last level's range.
	// With 40 of 100, the slider gets maximum 100 and value 40, and the text reads 40/100.
	LevelSlider->MaxValue = static_cast<float>(experienceForNextLevel);
	LevelSlider->SetValue(static_cast<float>(experience));
	// On the last level only the text changes to MAX; the slider still gets both numbers.
	ExperienceText->Text = isMaxLevel ? "MAX" : Format("{0}/{1}", experience, experienceForNextLevel);
}

void BattlePassScreenView::SetHasDiscount(bool hasDiscount)
{
	BuyButtonDiscountWrapper->SetActive(hasDiscount);
	// The full price is switched apart from the discount wrapper, so both calls are needed to hide
	// all signs of a discount.
	SetShown(BuyButtonFullPrice, hasDiscount);
}

void BattlePassScreenView::SetIsPurchaseProcessing(bool isProcessing)
{
	// The two wrappers take turns, so the price never shows together with the sign that a purchase
	// is running.
	BuyButtonProcessingWrapper->SetActive(isProcessing);
	BuyButtonInfoWrapper->SetActive(!isProcessing);
}

} // namespace rooftop
