/*
 * Gives the rest of the game one entry point to a district's rewards, addressed by district id and
 * level. Progressions are fetched for each call and not kept, so the service has no state that
 * could go stale.
 */
#pragma once

#include "metagame/rules/districts/IDistrictProgressionService.h"
#include "metagame/rules/game/ISignalObserver.h"

namespace rooftop {

class ICashFlowAnalyticSender;
class ICharacterPrioritizedSkillsModel;
class IContentService;
class IDistrictProgressionProvider;
class IGameStateStorage;

class DistrictProgressionService final : public IDistrictProgressionService
{
public:
	DistrictProgressionService(IContentService& contents, IGameStateStorage& storage,
		const IDistrictProgressionProvider& progressions, ISignalObserver& signals,
		const ICharacterPrioritizedSkillsModel& skills, ICashFlowAnalyticSender& cashFlow)
		: _contents(contents), _storage(storage), _progressions(progressions), _signals(signals), _skills(skills),
		_cashFlow(cashFlow) {}

	std::vector<ProgressionReward> GetAllRewards(DistrictId districtId) const override;
	ProgressionReward GetReward(DistrictId districtId, int rewardLevel) const override;
	// Changes the progression and hands out content, while GetAllRewards and GetReward only look.
	std::shared_ptr<const IContent> CollectReward(DistrictId districtId, int rewardLevel) override;
	void ShowScreen(DistrictId districtId) override;
	std::vector<std::shared_ptr<Skill>> GetRandomSkills(int count) const override;

private:
	// Not const, because applying content changes the game. The objects behind these references
	// are owned elsewhere and must outlive the service.
	IContentService& _contents;
	IGameStateStorage& _storage;
	const IDistrictProgressionProvider& _progressions;
	ISignalObserver& _signals;
	const ICharacterPrioritizedSkillsModel& _skills;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
