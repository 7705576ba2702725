/*
 * Declares the battle pass screen, made of three lists of cells, the track that scrolls, the level
 * bar and the button to buy. The public methods take their values from the model's properties and
 * commands of matching names. The view keeps no state besides its widgets.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/progress/BattlePassScreenElementView.h"

namespace rooftop {

class RewardRow;
class Slider;

class BattlePassScreenView : public View<BattlePassScreenView, BattlePassScreenModel>
{
public:
	Ref<Button> CloseButton;
	// The three lists are filled separately, each from the model's collection of the same name.
	ViewList<BattlePassScreenTopElementView> TopElements;
	ViewList<BattlePassScreenMiddleElementView> MiddleElements;
	ViewList<BattlePassScreenBottomElementView> BottomElements;
	Ref<RewardRow> Track;
	Ref<Button> BuyButton;
	Ref<SceneObject> BuyButtonInfoWrapper;
	Ref<SceneObject> BuyButtonProcessingWrapper;
	Ref<Label> BuyButtonPrice;
	Ref<Label> BuyButtonFullPrice;
	Ref<SceneObject> BuyButtonDiscountWrapper;
	Ref<Label> BuyButtonDiscountText;
	Ref<Slider> LevelSlider;
	Ref<Label> LevelText;
	Ref<Label> ExperienceText;
	Ref<Slider> MiddleSlider;
	Ref<SceneObject> RightSidebar;   // offers the premium pass

	void FirstShow(int count, const CompleteAction& onComplete);
	void SetIsPremiumActivated(bool isActivated);
	// The experience counts within the level and not from the start of the pass.
	void SetExperience(int level, int experience, int experienceForNextLevel, bool isMaxLevel);
	void SetHasDiscount(bool hasDiscount);
	void SetIsPurchaseProcessing(bool isProcessing);
	void SnapToCurrentElement(int level);

	DESCRIBED(BattlePassScreenView)

protected:
	void OnBind() override;
};

} // namespace rooftop
