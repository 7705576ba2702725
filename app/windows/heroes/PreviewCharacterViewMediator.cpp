/*
 * Shows the selected hero as a figure on a stand and as texts, clips and buttons in the window. A
 * selection runs through Select, ShowHero and ShowInfo, and ShowInfo then branches on the type of
 * his button in the hero row to show parts, a district level or a battle pass level. Watching an
 * ad adds to his parts and may unlock him. _current says whom the window describes, and _unlocked
 * carries a fresh unlock over to the next Select.
 */
#include "app/windows/heroes/PreviewCharacterViewMediator.h"

#include "app/windows/HeroLooks.h"
#include "app/windows/heroes/CharacterUnlockBoost.h"
#include "app/windows/heroes/HeroHuntGuide.h"
#include "app/windows/heroes/WaysToHeroes.h"
#include "app/windows/progress/PremiumPass.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "engine/flow/Waits.h"
#include "game/ads/RewardedAdProcessingUiWrapper.h"
#include "game/core/IAssetDatabase.h"
#include "game/interactions/ICharacterUpgradeService.h"
#include "game/units/IUnitStand.h"
#include "game/units/UnitPreset.h"
#include "metagame/info/ICharacterUnlockItemInfo.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"

#include <algorithm>

namespace rooftop {

static constexpr int OneHundredPercent = 100;

PreviewCharacterViewMediator::PreviewCharacterViewMediator(IWindowModelsFactory& windows,
	IViewCharacterSelectionProvider& selection, const ICharacterProvider& heroes, ICharacterUpgradeService& upgrades,
	const WaysToHeroes& ways, HeroHuntGuide& guide, HeroLooks& looks, IUnitStand& stand, const IAssetDatabase& assets,
	RewardedAdProcessingUiWrapper& ads, CharacterUnlockBoost& boost, PremiumPass& premium, SignalBus& signals)
	: WindowMediator(windows, &SkillsScreenViewModel::PreviewCharacterViewModel),
	  _screen(windows.Build<SkillsScreenViewModel>(true)), _selection(selection), _heroes(heroes), _ways(ways),
	  _looks(looks), _stand(stand), _assets(assets), _ads(ads), _boost(boost), _premium(premium), _signals(signals)
{
	// These subscriptions aren't tied to showing the window, unlike the one in OnShow, so handlers
	// can run while it is hidden.
	auto hear = [this](auto& command, auto answer) { _listeners.push_back(command.Subscribe(answer)); };
	hear(selection.CharacterSelected, [this](const CharacterId& hero) {
		// A selection made while hidden is dropped here; Answer picks up the selected hero later.
		if (IsShown())
			Select(hero);
	});
	hear(upgrades.OnNextCharacterUnlocked, [this](const CharacterUpgradeResponse& response) {
		if (!response.CharacterId.IsMissing())
			ShowInfo(response.CharacterId);
	});
	hear(Window.MakeCharacterVisible, [this](bool isVisible) { MakeVisible(isVisible); });
	hear(Window.RotateCharacter, [this](float angle) { _stand.RotateCharacter(angle); });
	// The guide isn't kept as a member: the handlers hold a reference to it, so it must live as
	// long as they do. The level passed on is the one that ShowBattlePassLevel last wrote.
	hear(Window.MoveToProgression, [this, &guide] {
		guide.ShowReward(_selection.SelectedCharacterId(), Window.BattlePassButtonText.Value());
	});
	hear(Window.BuyBattlePass, [this] { _premium.Buy(Window.IsPurchaseProcessing); });
	hear(Window.Boost, [this] { WatchAd(); });
	hear(Window.ShowHeroBox, [this, &guide] { guide.ShowHeroBox(_selection.SelectedCharacterId()); });
}

void PreviewCharacterViewMediator::OnShow()
{
	_stand.SetActive(true);
	_stand.SetCharacterVisibility(true);
	// Premium changes the offer but not the figure, so only the info is drawn again.
	WhileShown(_signals.Subscribe<BattlePassPremiumActivatedSignal>([this] { ShowInfo(_current); }));
}

// Films play only where they are seen.
void PreviewCharacterViewMediator::Answer(const CompleteAction& done)
{
	WindowMediator::Answer(done);
	Select(_selection.SelectedCharacterId());
}

void PreviewCharacterViewMediator::OnHide() { _stand.SetActive(false); }

void PreviewCharacterViewMediator::MakeVisible(bool isVisible)
{
	_stand.SetCharacterVisibility(isVisible);
	if (isVisible)
		_stand.ResetRotation();
}

void PreviewCharacterViewMediator::Select(const CharacterId& hero)
{
	// The countdown writes to the window every second, so the last hero's must stop before another
	// is shown, who may not have one.
	_countdown.Stop();
	// Read and cleared in one step, so the rise to 100 plays once: after an ad unlocks A, the
	// first Select(A) animates, and a second one finds a missing id and shows him at once.
	// Selecting B first also uses up the mark.
	if (std::exchange(_unlocked, CharacterId()) != hero)
		return ShowHero(hero);
	Window.PlayPercentChangeAnimation.Execute(OneHundredPercent, [this, hero] { ShowHero(hero); });
	_stand.SetNextPercent(OneHundredPercent);
}

void PreviewCharacterViewMediator::ShowHero(const CharacterId& hero)
{
	// The figure takes its place before ShowInfo, which may darken it for missing parts.
	_looks.Get(hero).StandOn(_stand);
	ShowInfo(hero);
}

void PreviewCharacterViewMediator::ShowInfo(const CharacterId& hero)
{
	const std::shared_ptr<const UnitPreset> preset = _looks.Get(hero).Preset;
	Window.Name.Set(preset->Name.Term());
	Window.Description.Set(preset->Description.Term());
	// Set before the search below can return, so the ad handlers compare with the hero whose name
	// is on display.
	_current = hero;

	const auto& buttons = _screen->CharacterSelectViewModel.Characters;
	const auto button =
		std::ranges::find_if(buttons, [&](const auto& button) { return button->CharacterId.Value() == hero; });
	// Without a button there is no type to go by, and the clips and the type stay as they were.
	if (button == buttons.end())
		return;
	Window.HeroVideoClips.Clear();
	for (const VideoClipAssetId& video : _heroes.Get(hero)->PreviewVideo())
		Window.HeroVideoClips.Add(_assets.GetVideoClip(video));
	// The type is read from the row's button, so the row has to be up to date before this runs.
	const CharacterSelectButtonType type = (*button)->ButtonType.Value();
	Window.SetType.Execute(type);
	if (type == CharacterSelectButtonType::AvailableForDiscoveryForPercents)
		ShowParts(hero);
	else if (type == CharacterSelectButtonType::AvailableForDiscoveryInProgression)
		ShowDistrictLevel(hero);
	else if (type == CharacterSelectButtonType::AvailableForDiscoveryInBattlePass)
		ShowBattlePassLevel(hero);
}

void PreviewCharacterViewMediator::ShowParts(const CharacterId& hero)
{
	const ICharacterUnlockItemInfo& unlock = _boost.InfoOf(hero);
	const int parts = _boost.PartsOf(hero);
	Window.SetBoostText.Execute(parts, unlock.CharacterPartsRequired, static_cast<float>(unlock.BoostPercent));
	// The number of parts doubles as a percent: 40 parts are passed on as 40, on the same scale as
	// the 100 of a full unlock.
	_stand.SetBlackoutPercent(static_cast<float>(parts));
	ShowTimeToNextAd(hero);
}

void PreviewCharacterViewMediator::ShowTimeToNextAd(const CharacterId& hero)
{
	// Also called after an ad for the same hero, so a running countdown is stopped to leave just
	// one writing the timer.
	_countdown.Stop();
	_countdown.Start(CountDown(hero));
}

// Whole hours aren't shown.
Flow<> PreviewCharacterViewMediator::CountDown(CharacterId hero)
{
	// The time is asked for anew on each pass instead of being counted down here. If none is left
	// at the start, the loop is skipped and the ad is offered at once.
	for (Duration left = _boost.TimeToNextAd(hero); left > Duration(); left = _boost.TimeToNextAd(hero))
	{
		Window.HeroOpenSpeedUpButtonType.Set(HeroOpenSpeedUpButtonType::Timer);
		// Seconds are padded to two digits: 3 minutes and 5 seconds give "3:05".
		Window.AdTimer.Set(Format("{0}:{1:00}", left.Minutes(), left.Seconds()));
		co_await RealSeconds(1);
	}
	Window.HeroOpenSpeedUpButtonType.Set(HeroOpenSpeedUpButtonType::Ad);
}

void PreviewCharacterViewMediator::ShowDistrictLevel(const CharacterId& hero)
{
	if (const std::optional<HeroAtDistrictLevel> found = _ways.FindInDistricts(hero))
		Window.SetProgressionCounter.Execute(found->CurrentLevel, found->RewardLevel);
}

void PreviewCharacterViewMediator::ShowBattlePassLevel(const CharacterId& hero)
{
	const std::optional<HeroAtBattlePassLevel> found = _ways.FindInBattlePass(hero);
	if (!found)
		return;
	// Also the level that MoveToProgression hands to the guide: a reward at level 12 is passed on
	// as 12.
	Window.BattlePassButtonText.Set(found->RewardLevel);
	using enum PreviewCharacterBattlePassType;
	// A pass that isn't for sale needs no price, so the price fields keep their old values.
	if (!found->IsForSale)
		return Window.BattlePassLevelButtonType.Set(found->IsPremium ? Premium : Free);
	Window.BattlePassLevelButtonType.Set(Default);
	const PriceTexts price = _premium.Price();
	Window.BattlePassPriceText.Set(price.Price);
	Window.BattlePassHasDiscount.Set(price.HasDiscount());
	Window.BattlePassDiscountText.Set(price.Discount);
	Window.BattlePassFullPriceText.Set(price.FullPrice);
}

void PreviewCharacterViewMediator::WatchAd()
{
	// The hero is captured when the ad starts, because another may be selected before it ends.
	_ads.Watch({_screen, &Window.BoostButton}, RewardedPlacementName::HeroOpenSpeedUpHeroScreen,
		[this, hero = _current](const std::string&) { OnAdWatched(hero); });
}

void PreviewCharacterViewMediator::OnAdWatched(const CharacterId& hero)
{
	// Applied first, so that CanUnlock and PartsOf count this ad.
	_boost.Apply(hero);
	if (_boost.CanUnlock(hero))
	{
		// Must be set before Unlock, since the selection that follows reads it in Select.
		_unlocked = hero;
		_boost.Unlock(hero); // the row of heroes selects him
		if (hero == _current)
			Window.HeroOpenSpeedUpButtonType.Set(HeroOpenSpeedUpButtonType::Hide);
	}
	else if (hero == _current)
	{
		// If the player has moved on to another hero, the boost still counts but the window is
		// left alone.
		const int parts = _boost.PartsOf(hero);
		// No follow-up is passed, as he isn't won yet and his figure stays.
		Window.PlayPercentChangeAnimation.Execute(parts, {});
		_stand.SetNextPercent(static_cast<float>(parts));
		ShowTimeToNextAd(hero);
	}
}

} // namespace rooftop
