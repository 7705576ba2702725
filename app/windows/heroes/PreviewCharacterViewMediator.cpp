#include "app/windows/heroes/PreviewCharacterViewMediator.h"

#include "app/windows/HeroLooks.h"
#include "app/windows/heroes/CharacterUnlockBoost.h"
#include "app/windows/heroes/HeroInReward.h"
#include "base/text/Format.h"
#include "engine/flow/Waits.h"
#include "game/analytics/RewardedAdProcessingUiWrapper.h"
#include "game/city/IHeroBoxService.h"
#include "game/core/IAssetDatabase.h"
#include "game/interactions/ICharacterUpgradeService.h"
#include "game/interactions/IContentClaimController.h"
#include "game/units/IUnitStand.h"
#include "game/units/UnitPreset.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/info/BattlePassRewardInfo.h"
#include "metagame/info/ICharacterUnlockItemInfo.h"
#include "metagame/info/ProgressionReward.h"
#include "metagame/rules/battlepass/IBattlePassSequenceService.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/districts/IDistrictProgressionService.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/ICharacterUnlockProvider.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/progress/DistrictProgressionViewModel.h"

#include <algorithm>

namespace rooftop {

namespace {

constexpr const char* HeroScreenPlacement = "HeroScreen"; // in reports of the screen that opens from here
constexpr int OneHundredPercent = 100;

} // namespace

PreviewCharacterViewMediator::PreviewCharacterViewMediator(IWindowModelsFactory& windows,
	IViewNavigationTrackingService& tracking, IViewCharacterSelectionProvider& selection, const ICharacterProvider& heroes,
	ICharacterUpgradeService& upgrades, HeroLooks& looks, IUnitStand& stand, const IAssetDatabase& assets,
	IWindowProvider& windowProvider, const IDistrictProgressionProvider& progressions,
	const IDistrictProgressionService& districtRewards, const IBattlePassSequenceService& battlePassRewards,
	IUINavigator& navigator, const ICharacterUnlockProvider& unlocks, RewardedAdProcessingUiWrapper& ads,
	CharacterUnlockBoost& boost, IHeroBoxService& boxes, IContentClaimController& claims,
	const IGameFeaturesConfiguration& features)
	: WindowMediator(windows, tracking, &SkillsScreenViewModel::PreviewCharacterViewModel),
	  _screen(windows.Build<SkillsScreenViewModel>(true)), _selection(selection), _heroes(heroes), _looks(looks),
	  _stand(stand), _assets(assets), _windows(windowProvider), _progressions(progressions),
	  _districtRewards(districtRewards), _battlePassRewards(battlePassRewards), _navigator(navigator), _unlocks(unlocks),
	  _ads(ads), _boost(boost), _boxes(boxes), _claims(claims), _features(features)
{
	auto hear = [this](auto& command, auto answer) { _listeners.push_back(command.Subscribe(answer)); };
	hear(selection.CharacterSelected, [this](const CharacterId& hero) {
		if (IsShown())
			Select(hero);
	});
	hear(upgrades.OnNextCharacterUnlocked, [this](const CharacterUpgradeResponse& response) {
		if (!response.CharacterId.IsMissing())
			ShowInfo(response.CharacterId);
	});
	hear(Window.MakeCharacterVisible, [this](bool isVisible) { MakeVisible(isVisible); });
	hear(Window.RotateCharacter, [this](float angle) { _stand.RotateCharacter(angle); });
	hear(Window.MoveToProgression, [this] { OpenProgression(); });
	hear(Window.Boost, [this] { WatchAd(); });
	hear(Window.ShowHeroBox, [this] { ShowHeroBox(); });
}

void PreviewCharacterViewMediator::OnShow()
{
	_stand.SetActive(true);
	_stand.SetCharacterVisibility(true);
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
	_countdown.Stop();
	if (std::exchange(_unlocked, CharacterId()) != hero)
		return ShowHero(hero);
	Window.PlayPercentChangeAnimation.Execute(OneHundredPercent, [this, hero] { ShowHero(hero); });
	_stand.SetNextPercent(OneHundredPercent);
}

void PreviewCharacterViewMediator::ShowHero(const CharacterId& hero)
{
	_looks.Get(hero).StandOn(_stand);
	ShowInfo(hero);
}

void PreviewCharacterViewMediator::ShowInfo(const CharacterId& hero)
{
	const std::shared_ptr<const UnitPreset> preset = _looks.Get(hero).Preset;
	Window.Name.Set(preset->Name.Term());
	Window.Description.Set(preset->Description.Term());
	_current = hero;

	const auto& buttons = _screen->CharacterSelectViewModel.Characters;
	const auto button =
		std::ranges::find_if(buttons, [&](const auto& button) { return button->CharacterId.Value() == hero; });
	if (button == buttons.end())
		return;
	Window.HeroVideoClips.Clear();
	for (const VideoClipAssetId& video : _heroes.Get(hero)->PreviewVideo())
		Window.HeroVideoClips.Add(_assets.GetVideoClip(video));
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
	const ICharacterUnlockItemInfo& unlock = _unlocks.Get(hero);
	const int parts = _boost.PartsOf(hero);
	Window.SetBoostText.Execute(parts, unlock.CharacterPartsRequired, static_cast<float>(unlock.BoostPercent));
	_stand.SetBlackoutPercent(static_cast<float>(parts));
	ShowTimeToNextAd(hero);
}

void PreviewCharacterViewMediator::ShowTimeToNextAd(const CharacterId& hero)
{
	_countdown.Stop();
	_countdown.Start(CountDown(hero));
}

// Whole hours aren't shown.
Flow<> PreviewCharacterViewMediator::CountDown(CharacterId hero)
{
	for (Duration left = _boost.TimeToNextAd(hero); left > Duration(); left = _boost.TimeToNextAd(hero))
	{
		Window.HeroOpenSpeedUpButtonType.Set(HeroOpenSpeedUpButtonType::Timer);
		Window.AdTimer.Set(Format("{0}:{1:00}", left.Minutes(), left.Seconds()));
		co_await RealSeconds(1);
	}
	Window.HeroOpenSpeedUpButtonType.Set(HeroOpenSpeedUpButtonType::Ad);
}

void PreviewCharacterViewMediator::ShowDistrictLevel(const CharacterId& hero)
{
	for (const DistrictProgression& progression : _progressions.GetAllProgressions())
		if (const auto rewards = _districtRewards.GetAllRewards(progression.DistrictId());
			const auto* reward = FindRewardWith(hero, rewards))
			return Window.SetProgressionCounter.Execute(progression.LevelInfo().Level, reward->Level);
}

// Where both tracks have him, the premium one holds.
void PreviewCharacterViewMediator::ShowBattlePassLevel(const CharacterId& hero)
{
	auto show = [&](const BattlePassSequenceId& track, PreviewCharacterBattlePassType type) {
		const auto rewards = _battlePassRewards.GetRewards(track);
		const auto* reward = FindRewardWith(hero, rewards);
		if (!reward)
			return;
		Window.BattlePassButtonText.Set(reward->Level);
		Window.BattlePassLevelButtonType.Set(type);
	};
	show(BattlePassSequenceId::Free, PreviewCharacterBattlePassType::Free);
	show(BattlePassSequenceId::Premium, PreviewCharacterBattlePassType::Premium);
}

void PreviewCharacterViewMediator::WatchAd()
{
	if (!Window.BoostButton.IsProcessing.Value())
	{
		_ads.Dispose(true);
		_ads.Initialize({_screen, &Window.BoostButton}, RewardedPlacementName::HeroOpenSpeedUpHeroScreen,
			[this, hero = _current](const std::string&) { OnAdWatched(hero); });
	}
	Window.BoostButton.Click.Execute();
}

void PreviewCharacterViewMediator::OnAdWatched(const CharacterId& hero)
{
	_boost.Apply(hero);
	if (_boost.CanUnlock(hero))
	{
		_unlocked = hero;
		_boost.Unlock(hero); // the row of heroes selects him
		_claims.ClaimContent({std::make_shared<CharacterContent>(hero, 1)});
		if (hero == _current)
			Window.HeroOpenSpeedUpButtonType.Set(HeroOpenSpeedUpButtonType::Hide);
	}
	else if (hero == _current)
	{
		const int parts = _boost.PartsOf(hero);
		Window.PlayPercentChangeAnimation.Execute(parts, {});
		_stand.SetNextPercent(static_cast<float>(parts));
		ShowTimeToNextAd(hero);
	}
}

void PreviewCharacterViewMediator::OpenProgression()
{
	const int level = Window.BattlePassButtonText.Value();
	_navigator.Show<BattleScreenViewModel>(); // the player may have come from there, and would have to close it twice
	if (_features.Get().IsBattlePassEnabled)
		return _navigator.Show<BattlePassScreenModel>()->SnapToCurrentElement.Execute(level);
	const auto screen = _windows.GetScreen<DistrictProgressionViewModel>();
	screen->SelectedDistrictId.Set(_progressions.GetAllProgressions().front().DistrictId());
	screen->OpenRewardCharacterId.Set(_selection.SelectedCharacterId());
	screen->OpenedFrom.SetAndTell(HeroScreenPlacement);
	_navigator.Show<DistrictProgressionViewModel>();
}

void PreviewCharacterViewMediator::ShowHeroBox()
{
	_navigator.Show<BattleScreenViewModel>(); // wherever he came from: the box stands in the city
	if (const Ref<IHeroBox> box = _boxes.FindHeroBox(_selection.SelectedCharacterId()))
		box->EnableHighlight();
}

} // namespace rooftop
