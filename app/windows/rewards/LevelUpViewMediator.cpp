/*
 * Announces a new level and, when closed, leads to the battle pass or to the district, as the
 * feature flag says. Showing it throttles interstitial ads, and hiding it resets the stand if a
 * hero or a skin was on it.
 */
#include "app/windows/rewards/LevelUpViewMediator.h"

#include "app/windows/ProgressionGuide.h"
#include "game/ads/IAdsService.h"
#include "game/units/IUnitStand.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

void LevelUpViewMediator::Initialize()
{
	if (IsBattlePass())
		SetName("BattlePassLevelUpViewMediator"_window);
}

bool LevelUpViewMediator::IsBattlePass() const { return _features.Get().IsBattlePassEnabled; }

void LevelUpViewMediator::OnShow()
{
	_ads.ThrottleInterstitial(ThrottleReason::ThrottleByRewardedScreen);
	WhileShown(Window.Close.Subscribe([this] { Close(); }));
}

// The hero stood there in a pose of his own.
void LevelUpViewMediator::OnHide()
{
	using enum DistrictProgressionRewardViewType;
	if (Window.Type.Value() != Skin && Window.Type.Value() != Character)
		return;
	_stand.SetActive(false);
	_stand.SetProgressionPreset(false);
	_stand.SetCharacterPosition(Vector3::Zero);
	_stand.SetCharacterScale(Vector3::One);
}

void LevelUpViewMediator::Close()
{
	// Back must come first: after the guide it would leave the screen that the guide has just
	// opened.
	_navigator.Back();
	if (IsBattlePass())
		_guide.ShowBattlePass();
	else
		_guide.ShowDistrict(Window.DistrictId, "ProgressionLevelUp");
}

} // namespace rooftop
