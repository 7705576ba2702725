/*
 * Runs the window in which the player chooses between a first option and a rewarded ad. Build
 * clears the last request and sets the hero, the two setters add what happens on each choice, and
 * Start shows the window and connects the ad. Either choice ends by hiding the window. The actions
 * may call Reset on this same object, so both paths work on copies.
 */
#include "game/flow/revival/ReviveCharacterRequest.h"

#include "engine/flow/Waits.h"
#include "game/ads/IAdsService.h"
#include "game/ads/RewardedAdProcessingUiWrapper.h"
#include "game/combat/IDeathHandler.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "ui/battle/squad/RespawnViewModel.h"
#include "ui/navigation/IPopupProvider.h"

#include <algorithm>

namespace rooftop {

// Can be called at any time, also with nothing shown. It fetches the window itself, which is why
// Build calls it before touching the window.
void ReviveCharacterRequest::Reset()
{
	_window = _popups.Get<RespawnViewModel>(true);
	_window->Hide.Execute();
	_ad.Dispose(true);
	_flows.Stop();
	_firstOption.End();
	_onAdsSuccess = nullptr;
}

IReviveCharacterRequest& ReviveCharacterRequest::Build(const CharacterId& characterToRevive)
{
	Reset();
	_characterToRevive = characterToRevive;
	_window->OptionButtonType.Set(GetRespawnOptionType());
	return *this;
}

IReviveCharacterRequest& ReviveCharacterRequest::SetFirstOptionAction(std::function<void()> action)
{
	// The action may reset this very request.
	_firstOption = _window->Retry.Subscribe([window = _window, action = std::move(action)] {
		// Reset ends this subscription while it is running, and its captures may go with it; the
		// copies on the stack last until the end.
		const std::function<void()> chosen = action;
		const std::shared_ptr<RespawnViewModel> shown = window;
		chosen();
		shown->Hide.Execute();
	});
	return *this;
}

IReviveCharacterRequest& ReviveCharacterRequest::SetAdsOptionAction(
	std::function<void(const std::string& adUnitId)> action)
{
	_onAdsSuccess = std::move(action);
	return *this;
}

// Being temporary outweighs health: such a hero gives Restart even while he lives. Otherwise, with
// the selected hero at 0 and another at 0.4 it is SelectAliveCharacter, and with the selected one
// at 0.4 it is Continue.
RespawnButtonOption ReviveCharacterRequest::GetRespawnOptionType() const
{
	IHeroSquadMember& selected = _squad.SelectedMember();
	auto isDead = [](const auto& member) { return member->HealthNormalized().Value() <= 0; };
	if (_characters.IsTemporaryCharacter(selected.CharacterId()) || std::ranges::all_of(_squad.Members(), isDead))
		return RespawnButtonOption::Restart;
	return selected.HealthNormalized().Value() > 0 ? RespawnButtonOption::Continue : RespawnButtonOption::SelectAliveCharacter;
}

void ReviveCharacterRequest::Start(float showScreenDelay)
{
	_flows.Stop();
	_flows.Start(Show(showScreenDelay));
}

Flow<> ReviveCharacterRequest::Show(float delay)
{
	co_await Seconds(delay);
	_ads.ThrottleInterstitial(ThrottleReason::ThrottleByRewardedScreen);
	_window->TryShow.Execute();
	// This pointer leads to the button but shares ownership of the whole window, so the button
	// can't vanish while the ad holds it.
	_ad.Initialize(std::shared_ptr<ProcessingButtonViewModel>(_window, &_window->WatchAdButton),
		RewardedPlacementName::Revive, [this](const std::string& adUnitId) { Revive(adUnitId); });
}

void ReviveCharacterRequest::Revive(const std::string& adUnitId)
{
	// Health comes first, so the hero isn't revived with none, and the action finds him healed.
	_squad.RestoreMemberHealth(_characterToRevive);
	// If another hero is selected by now, only the health is restored and the body on the scene is
	// left alone.
	if (IUnit* player = _players.Player(); player && _squad.SelectedMember().CharacterId() == _characterToRevive)
		player->DeathHandler().Revive(); // he is the one who lies there
	const auto onSuccess = _onAdsSuccess; // a copy, since it may reset this request
	if (onSuccess)
		onSuccess(adUnitId);
	_window->Hide.Execute();
}

} // namespace rooftop
