/*
 * Declares the page of campaign cheats, which serves the debug menu through ICheatOptions and
 * other callers through ICampaignMissionCheatOptions. Both share the chosen level, so a level set
 * by a caller is also the one that the menu's next jump uses.
 */
#pragma once

#include "app/testing/ICampaignMissionCheatOptions.h"
#include "app/testing/ICheatOptions.h"

namespace rooftop {

class IArenaMissionService;
class ICampaignMissionCheatService;
class ICampaignMissionLoopProvider;
class ICampaignProgressProvider;
class ICampaignService;
class ICurrentMissionLoopProvider;
class IEventMissionService;
class IGameStateStorage;
class IInventoryDecorator;
class IPlayerProvider;
class SignalBus;

class CampaignMissionCheatOptions final : public ICheatOptions, public ICampaignMissionCheatOptions
{
public:
	CampaignMissionCheatOptions(IGameStateStorage& storage, const ICampaignProgressProvider& progress,
		ICampaignService& campaign, IInventoryDecorator& shownCash, const IPlayerProvider& players, SignalBus& signals,
		ICampaignMissionCheatService& missions, const ICurrentMissionLoopProvider& loops,
		const ICampaignMissionLoopProvider& campaignLoops, IEventMissionService& events, IArenaMissionService& arenas)
		: _storage(storage), _progress(progress), _campaign(campaign), _shownCash(shownCash), _players(players),
		  _signals(signals), _missions(missions), _loops(loops), _campaignLoops(campaignLoops), _events(events), _arenas(arenas) {}

	void ListOptions(DebugOptions& options) override;

	void SetCampaignLevel(int campaignLevel) override;
	void CompleteCampaignLevel() override;

private:
	// Takes no argument: the target is whatever _campaignLevel holds, so set that first.
	void JumpToLevel();

	IGameStateStorage& _storage;
	const ICampaignProgressProvider& _progress;
	ICampaignService& _campaign;
	IInventoryDecorator& _shownCash;
	const IPlayerProvider& _players;
	SignalBus& _signals;
	ICampaignMissionCheatService& _missions;
	// Gives the mission that has to be ended before a jump, whether or not it belongs to the
	// campaign.
	const ICurrentMissionLoopProvider& _loops;
	// Asked only whether a campaign mission is running, which decides if skipped levels are
	// completed one by one.
	const ICampaignMissionLoopProvider& _campaignLoops;
	IEventMissionService& _events;
	IArenaMissionService& _arenas;
	// Starts at 1, the lowest level that SetCampaignLevel lets through.
	int _campaignLevel = 1;
};

} // namespace rooftop
