/*
 * Shows the hero being previewed and the panel that tells how to get him. Clicks and drags go to
 * the view model's commands, and the Set methods write the model's values into labels, buttons and
 * panels. SetType clears what the previous hero left behind, so a battle pass button type has to
 * be set after it. SetBoostText stores the percent from which PlayPercentChangeAnimation later
 * counts.
 */
#include "ui/heroes/PreviewCharacterView.h"

#include "base/maths/Maths.h"
#include "base/text/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"
#include "engine/tween/Sequence.h"
#include "ui/heroes/HeroTurner.h"
#include "ui/texts/LocalizeExtensions.h"
#include "ui/widgets/Film.h"
#include "ui/widgets/ProcessingButtonView.h"

namespace rooftop {

DESCRIBE_DERIVED(PreviewCharacterView, ViewBase, NameObtainLabel, NameAvailableLabel, DescriptionObtainLabel,
	DescriptionAvailableLabel, StateAvailableLabel, HeroTurner, VideoPlayer, ObtainObjects, ForPercentObjects,
	InProgressObjects, BattlePassObjects, FindInWorldObjects, CompleteEventObjects, ForPercentStateString, UnlockBoost,
	BoostButton, BoostProcessingButton, AdsNotCollected, AdsCollected, AdsTimer, PercentText, PercentScale, ScaleDuration,
	DisappearDuration, InProgressStateString, ButtonImage, AvailableButtonSprite, UnavailableButtonSprite, AvailableColor,
	UnavailableColor, ButtonLabelBackground, ProgressionCounter, ProgressionButton, BattlePassButton, BuyButtonInfoWrapper,
	BuyButtonProcessingWrapper, BattlePassPriceText, BattlePassFullPriceText, BattlePassDiscountWrapper,
	BattlePassDiscountText, BattlePassFreeButton, BattlePassFreeText, BattlePassPremiumButton, BattlePassPremiumText,
	BattlePassButtonLevelString, FindInWorldStateString, FindInWorldButton, CompleteEventStateString, CompleteEventButton)

void PreviewCharacterView::OnBind()
{
	PreviewCharacterViewModel& hero = *ViewModel();
	OnClick(*BattlePassButton, hero.BuyBattlePass);
	// All three lead to the same command. EndRound is called first, so the film is told to end its
	// round before the command's handlers run.
	for (const Ref<Button>& button : {BattlePassFreeButton, BattlePassPremiumButton, ProgressionButton})
		OnClick(*button, [this] {
			VideoPlayer->EndRound();
			ViewModel()->MoveToProgression.Execute();
		});
	OnClick(*BoostButton, hero.Boost);
	OnClick(*FindInWorldButton, hero.ShowHeroBox);
	OnClick(*CompleteEventButton, hero.ShowHeroBox);
	BindChild(*BoostProcessingButton, hero.BoostButton);
	// The handler holds a reference to the bound model, so the subscription must not outlast the
	// binding.
	WhileBound(HeroTurner->OnTurn.Subscribe([&hero](float turn) { hero.RotateCharacter.Execute(turn); }));
}

void PreviewCharacterView::SetName(const LocalizationId& name)
{
	// Both labels get the name, since SetType decides separately which panel is seen.
	NameObtainLabel->SetTerm(name);
	NameAvailableLabel->SetTerm(name);
}

void PreviewCharacterView::SetDescription(const LocalizationId& description)
{
	DescriptionObtainLabel->SetTerm(description);
	DescriptionAvailableLabel->SetTerm(description);
}

void PreviewCharacterView::SetType(CharacterSelectButtonType type)
{
	// All six lists are hidden before one is shown, so an object that sits in two lists still ends
	// up visible if the chosen panel contains it.
	for (auto* panel : {&ObtainObjects, &ForPercentObjects, &InProgressObjects, &BattlePassObjects, &FindInWorldObjects,
			 &CompleteEventObjects})
		SetShown(*panel, false);
	// None matches none of the three buttons in SetBattlePassLevelButtonType, so they stay hidden
	// until a type is set for this hero.
	ViewModel()->BattlePassLevelButtonType.Set(PreviewCharacterBattlePassType::None);
	// A count still under way would go on writing its percents into a label that now belongs to
	// another hero.
	_counting.Stop();
	switch (type)
	{
		using enum CharacterSelectButtonType;
		// These two cases start no films; the others do so through ShowWayToGetHim. A type without
		// a case leaves all the panels hidden.
		case Obtain:
		case Dead: return SetShown(ObtainObjects, true);
		case AvailableForDiscoveryForPercents: return ShowWayToGetHim(ForPercentObjects, &ForPercentStateString);
		case AvailableForDiscoveryInProgression: return ShowWayToGetHim(InProgressObjects, nullptr);
		case AvailableForDiscoveryInBattlePass: return ShowWayToGetHim(BattlePassObjects, nullptr);
		case AvailableForDiscoveryInWorld: return ShowWayToGetHim(FindInWorldObjects, &FindInWorldStateString);
		case AvailableForSpecialEvent: return ShowWayToGetHim(CompleteEventObjects, &CompleteEventStateString);
	}
}

// A null state leaves StateAvailableLabel untouched. For a hero who comes by progression,
// SetProgressionCounter writes that label, because its text needs the level.
void PreviewCharacterView::ShowWayToGetHim(const List<Ref<SceneObject>>& panel, const LocalizedString* state)
{
	for (const Ref<SceneObject>& object : panel)
		object->SetActive(true);
	if (state)
		StateAvailableLabel->SetTerm(state->Term());
	VideoPlayer->PlayAll(ViewModel()->HeroVideoClips);
}

void PreviewCharacterView::SetProgressionCounter(int level, int requiredLevel)
{
	ProgressionCounter->Text = Format("{0}/{1}", level, requiredLevel);
	LocalizeExtensions::SetTermWithParams(*StateAvailableLabel, InProgressStateString, requiredLevel);
	// Reaching the level exactly is enough: 5 of 5 gives the available look, 4 of 5 the
	// unavailable one. Only the look changes here; the click stays bound either way.
	const bool isReached = level >= requiredLevel;
	ButtonImage->Sprite = isReached ? AvailableButtonSprite : UnavailableButtonSprite;
	ButtonLabelBackground->Color = isReached ? AvailableColor : UnavailableColor;
}

void PreviewCharacterView::SetBoostText(int current, int required, float boost)
{
	const float needed = static_cast<float>(required);
	// The last boost promises no more than what is missing. With 100 required and a boost of 0.2,
	// a current value of 85 gives 100 <= 20 + 85, so the label says +15%; at 50 it says +20%.
	const bool isLastOne = needed <= needed * boost + static_cast<float>(current);
	UnlockBoost->Text = Format("+{0}%", isLastOne ? required - current : RoundToInt(boost * 100));
	ShowPercent(current);
	_currentPercentValue = current;
	// EndPercent shrinks the label to nothing once 100 is reached, so its size is restored before
	// it is used again.
	PercentText->Object().SetLocalScale(Vector3::One);
}

void PreviewCharacterView::SetHeroOpenSpeedUpButtonType(HeroOpenSpeedUpButtonType type)
{
	// Hide matches neither comparison, so both objects go.
	AdsNotCollected->SetActive(type == HeroOpenSpeedUpButtonType::Ad);
	AdsCollected->SetActive(type == HeroOpenSpeedUpButtonType::Timer);
}

void PreviewCharacterView::SetBattlePassHasDiscount(bool hasDiscount)
{
	BattlePassDiscountWrapper->SetActive(hasDiscount);
	SetShown(BattlePassDiscountText, hasDiscount);
}

void PreviewCharacterView::SetBattlePassButtonText(int level)
{
	LocalizeExtensions::SetTermWithParams(*BattlePassFreeText, BattlePassButtonLevelString, level);
	LocalizeExtensions::SetTermWithParams(*BattlePassPremiumText, BattlePassButtonLevelString, level);
}

void PreviewCharacterView::SetBattlePassLevelButtonType(PreviewCharacterBattlePassType type)
{
	SetShown(BattlePassButton, type == PreviewCharacterBattlePassType::Default);
	SetShown(BattlePassFreeButton, type == PreviewCharacterBattlePassType::Free);
	SetShown(BattlePassPremiumButton, type == PreviewCharacterBattlePassType::Premium);
}

void PreviewCharacterView::SetIsPurchaseProcessing(bool isProcessing)
{
	BuyButtonProcessingWrapper->SetActive(isProcessing);
	BuyButtonInfoWrapper->SetActive(!isProcessing);
}

void PreviewCharacterView::PlayPercentChangeAnimation(int next, const CompleteAction& onComplete)
{
	// The flow runs inside _counting, which lets SetType stop it halfway.
	_counting.Start(CountPercent(next, onComplete));
}

// Takes the callback by value, since the coroutine goes on after its caller has returned and a
// reference could dangle.
Flow<> PreviewCharacterView::CountPercent(int next, CompleteAction onComplete)
{
	const Clock& clock = FrameLoop::Current().Time();
	// Keeps the old percent in view for about a second before the count starts. Unscaled time lets
	// it run on while the game is slowed or paused.
	for (float time = 0; time < 1; time += clock.UnscaledDeltaTime())
		co_await NextFrame();
	const int way = next - _currentPercentValue;
	// The count takes about a second however long the way is: from 40 to 70, half a second in, it
	// shows 40 + 15 = 55%. Clamp01 keeps a late last frame from running past the target.
	for (float time = 0; time < 1; co_await NextFrame())
	{
		time += clock.UnscaledDeltaTime();
		ShowPercent(_currentPercentValue + RoundToInt(Clamp01(time) * static_cast<float>(way)));
	}
	// Stored only now, because the loop measures its steps from the old value; changing it earlier
	// would make the number jump.
	_currentPercentValue = next;
	ShowPercent(next);
	EndPercent(next, onComplete);
}

void PreviewCharacterView::ShowPercent(int percent) { PercentText->Text = Format("{0}%", percent); }

// The number swells, and it goes once the hero is complete.
void PreviewCharacterView::EndPercent(int next, const CompleteAction& onComplete)
{
	SceneObject& text = PercentText->Object();
	Sequence sequence = Sequence::Create();
	sequence.Append(ObjectTweens::ScaleTo(text, PercentScale, ScaleDuration));
	// Below 100 the label returns to its normal size. From 100 on it shrinks to zero and stays so
	// until SetBoostText restores it.
	sequence.Append(next < 100 ? ObjectTweens::ScaleTo(text, Vector3::One, ScaleDuration)
		: ObjectTweens::ScaleTo(text, Vector3(), DisappearDuration));
	// The callback is copied into the handler, since the reference is gone by the time the
	// sequence ends. It may be empty, hence the check.
	sequence.SetUnscaled().SetTarget(*this).OnComplete([onComplete] {
		if (onComplete)
			onComplete();
	});
}

} // namespace rooftop
