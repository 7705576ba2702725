#pragma once

#include "app/testing/lab/ITestScenario.h"

namespace rooftop {

class ICampaignMissionCheatOptions;
class ICampaignMissionDatabase;
class ICutsceneManager;
class IEnvironmentService;
class IPlayerProvider;

// A cutscene that shows the whole city; the hero goes along with its camera. Before it, one that opens a mission.
class TestScenarioPerformanceCutscene : public ITestScenario
{
public:
	TestScenarioPerformanceCutscene(ICutsceneManager& cutscenes, ICampaignMissionCheatOptions& campaign,
		const ICampaignMissionDatabase& missions, const IPlayerProvider& players)
		: _cutscenes(cutscenes), _campaign(campaign), _missions(missions), _players(players) {}

	int UniqueNumber() const override { return 1; }
	float Timeout() const override { return 130; }
	Flow<> Run(CancellationToken cancellation) override;

private:
	int FindLevelWithCutscene() const;
	Flow<> CutsceneWaiting(CancellationToken cancellation); // until one has begun and ended
	void TakeHeroAlong();
	void LetHeroGo();

	ICutsceneManager& _cutscenes;
	ICampaignMissionCheatOptions& _campaign;
	const ICampaignMissionDatabase& _missions;
	const IPlayerProvider& _players;
};

// The same at the other time of the day.
class TestScenarioPerformanceCutsceneNight final : public TestScenarioPerformanceCutscene
{
public:
	TestScenarioPerformanceCutsceneNight(ICutsceneManager& cutscenes, ICampaignMissionCheatOptions& campaign,
		const ICampaignMissionDatabase& missions, const IPlayerProvider& players, IEnvironmentService& environment)
		: TestScenarioPerformanceCutscene(cutscenes, campaign, missions, players), _environment(environment) {}

	int UniqueNumber() const override { return 3; }
	Flow<> Run(CancellationToken cancellation) override;

private:
	IEnvironmentService& _environment;
};

// The first level, on which the player learns to swing: it presses the button as he would.
class TestScenarioFirstLevel final : public ITestScenario
{
public:
	TestScenarioFirstLevel(ICampaignMissionCheatOptions& campaign, const IPlayerProvider& players)
		: _campaign(campaign), _players(players) {}

	int UniqueNumber() const override { return 2; }
	Flow<> Run(CancellationToken cancellation) override;

private:
	ICampaignMissionCheatOptions& _campaign;
	const IPlayerProvider& _players;
};

} // namespace rooftop
