/*
 * Runs the popup of a collected reward over one of two screens, the battle pass or a district,
 * picked by the feature flag. A request for the next reward passes a check, and for a district
 * perhaps an ad, before it reaches the collector. The cash that comes back is summed in the model
 * of the screen behind, not in the popup. Closing passes that sum to the screen and then hides the
 * popup, while equipping hides it first and, for a character, passes the sum on later.
 */
#include "app/windows/rewards/CollectRewardViewMediator.h"

#include "app/windows/rewards/RewardCollector.h"
#include "app/windows/rewards/RewardEquipper.h"
#include "engine/flow/Waits.h"
#include "game/ads/IAdsService.h"
#include "game/ads/RewardedAdProcessingUiWrapper.h"
#include "game/units/ICharacterStandProgression.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/progress/DistrictProgressionViewModel.h"

namespace rooftop {

// Both screen models are built, whatever the flag says, so that OnScreen can choose between them
// at each call. The name given here is the one for districts.
CollectRewardViewMediator::CollectRewardViewMediator(IWindowModelsFactory& windows,
	IViewNavigationTrackingService& tracking, const IGameFeaturesConfiguration& features,
	IAdsService& ads, const IBattlePassProvider& battlePass, const IDistrictProgressionProvider& progressions,
	RewardCollector& rewards, RewardedAdProcessingUiWrapper& adButton, ICharacterStandProgression& stand,
	RewardEquipper& equipper)
	: WindowMediator("DistrictProgressionCollectRewardViewMediator"_window, windows, tracking), _features(features), _ads(ads),
	  _battlePass(battlePass), _progressions(progressions), _rewards(rewards), _adButton(adButton), _stand(stand),
	  _equipper(equipper),
	  _battlePassScreen(windows.Build<BattlePassScreenModel>(true)),
	  _districtScreen(windows.Build<DistrictProgressionViewModel>(true))
{
}

void CollectRewardViewMediator::Initialize()
{
	if (IsBattlePass())
		SetName("BattlePassCollectRewardViewMediator"_window);
}

bool CollectRewardViewMediator::IsBattlePass() const { return _features.Get().IsBattlePassEnabled; }

// Both branches are compiled, so the action must be a generic lambda, and whatever member it uses
// must exist in both models.
template<class Action>
void CollectRewardViewMediator::OnScreen(Action action)
{
	if (IsBattlePass())
		action(*_battlePassScreen);
	else
		action(*_districtScreen);
}

void CollectRewardViewMediator::OnShow()
{
	_ads.ThrottleInterstitial(ThrottleReason::ThrottleByRewardedScreen);
	WhileShown(Window.TryGet.Subscribe([this] { TryGetReward(); }));
	WhileShown(Window.Equip.Subscribe([this] { EquipReward(); }));
	WhileShown(Window.Close.Subscribe([this] { Close(); }));
}

void CollectRewardViewMediator::OnHide()
{
	using enum DistrictProgressionRewardViewType;
	// This comes before the type check, because the screen behind has to refresh after a reward of
	// any type.
	OnScreen([](auto& screen) { screen.ForceRefreshRewards.Execute(); });
	if (Window.Type.Value() != Skin && Window.Type.Value() != Character)
		return;
	_stand.SetActive(false);
	_stand.SetCharacterVisibility(false);
}

void CollectRewardViewMediator::TryGetReward()
{
	if (IsBattlePass())
		TryGetRewardOfBattlePass(Window.RewardLevel);
	else
		TryGetRewardOfDistrict(_districtScreen->SelectedDistrictId.Value(), Window.RewardLevel);
}

void CollectRewardViewMediator::TryGetRewardOfBattlePass(int level)
{
	// The id is copied once, so that the check and the collection concern the same sequence.
	const BattlePassSequenceId sequence = _battlePassScreen->SequenceId;
	if (_battlePass.Get().GetSequence(sequence).CanCollectReward(level))
		Count(_rewards.Collect(sequence, level));
	else
		Close();
}

void CollectRewardViewMediator::TryGetRewardOfDistrict(const DistrictId& district, int level)
{
	const DistrictProgression progression = _progressions.GetProgression(district);
	if (!progression.CanCollectReward(level))
		return Close();
	// An ad ends after this method has returned, so the callback copies the district and the level
	// instead of keeping the reference. The pointer to the button has no owner: it doesn't keep
	// the button alive, so this window must outlast the use of it.
	if (!progression.IsRewardNeededWatchAd(level))
		return ObtainReward(district, level, false);
	// The player may be elsewhere when the ad ends.
	_adButton.Watch({std::shared_ptr<void>(), &Window.WatchAdButton}, RewardedPlacementName::DistrictProgression,
		[this, district, level](const std::string&) { ObtainReward(district, level, true); });
}

void CollectRewardViewMediator::ObtainReward(const DistrictId& district, int level, bool isAdWatched)
{
	// Without an ad this repeats the check just made. After an ad, a level that was collected in
	// the meantime is skipped, and the popup stays as it is.
	if (_progressions.GetProgression(district).CanCollectReward(level)) // an ad takes time
		Count(_rewards.Collect(district, level, isAdWatched));
}

void CollectRewardViewMediator::Count(const CollectedReward& reward)
{
	// The sum must grow before Close, which reads it. Rewards of 50 and then 30 make 80, and one
	// that was not given adds 0 and closes the popup with that 80.
	OnScreen([&](auto& screen) { screen.CashCount += reward.Cash; });
	if (!reward.IsGiven)
		Close();
}

void CollectRewardViewMediator::Close()
{
	OnScreen([](auto& screen) { screen.CollectCash.Execute(screen.CashCount, false); });
	Window.Hide.Execute();
}

void CollectRewardViewMediator::EquipReward()
{
	// Type and id are copied before the popup hides, so that nothing done to the window's model on
	// the way can change what is equipped.
	const DistrictProgressionRewardViewType type = Window.Type.Value();
	const std::string id = Window.Id.Value();
	Window.Hide.Execute();
	_equipper.Equip(type, id);
	if (type == DistrictProgressionRewardViewType::Character)
		_later.Start(CollectCashLater());
}

// Waits until the heroes' screen is there, which has a counter.
Flow<> CollectRewardViewMediator::CollectCashLater()
{
	co_await RealSeconds(1);
	// The sum is read after the wait, so it is the one that the screen holds by then.
	OnScreen([](auto& screen) { screen.CollectCash.Execute(screen.CashCount, true); });
}

} // namespace rooftop
