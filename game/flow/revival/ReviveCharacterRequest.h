/*
 * Declares a request that is built up in a chain and then started. Build has to come first: it
 * provides the window that the first option subscribes to, and it drops actions set earlier.
 */
#pragma once

#include "base/events/Subscription.h"
#include "base/ids/CharacterId.h"
#include "engine/flow/Flows.h"
#include "game/flow/IReviveCharacterRequest.h"

namespace rooftop {

class IAdsService;
class ICharacterService;
class IHeroesSquadService;
class IPlayerProvider;
class IPopupProvider;
class RewardedAdProcessingUiWrapper;
struct RespawnViewModel;

class ReviveCharacterRequest final : public IReviveCharacterRequest
{
public:
	ReviveCharacterRequest(IPopupProvider& popups, RewardedAdProcessingUiWrapper& ad, IHeroesSquadService& squad,
		IAdsService& ads, const ICharacterService& characters, const IPlayerProvider& players)
		: _popups(popups), _ad(ad), _squad(squad), _ads(ads), _characters(characters), _players(players) {}

	void Reset() override;
	IReviveCharacterRequest& Build(const CharacterId& characterToRevive) override;
	IReviveCharacterRequest& SetFirstOptionAction(std::function<void()> action) override;
	IReviveCharacterRequest& SetAdsOptionAction(std::function<void(const std::string& adUnitId)> action) override;
	// Depends only on the squad, so it can be asked without Build.
	RespawnButtonOption GetRespawnOptionType() const override;
	// A second call replaces a delay that is still running.
	void Start(float showScreenDelay) override;

private:
	Flow<> Show(float delay);
	void Revive(const std::string& adUnitId);

	IPopupProvider& _popups;
	RewardedAdProcessingUiWrapper& _ad;
	IHeroesSquadService& _squad;
	IAdsService& _ads;
	const ICharacterService& _characters;
	const IPlayerProvider& _players;
	// Null until the first Reset or Build.
	std::shared_ptr<RespawnViewModel> _window;
	CharacterId _characterToRevive;
	// Kept after the ad until Reset clears it; may be empty, and then only the revival happens.
	std::function<void(const std::string& adUnitId)> _onAdsSuccess;
	Subscription _firstOption;
	Flows _flows;
};

} // namespace rooftop
