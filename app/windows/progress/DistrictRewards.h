#pragma once

#include "base/Ref.h"

#include <memory>
#include <vector>

namespace rooftop {

class DistrictProgression;
class HeroLooks;
class IAssetDatabase;
class IContentItemViewModelFactory;
class IDistrictProgressionService;
class IGameFeaturesConfiguration;
class IProgressionRewardUnitStand;
class IProgressionRewardUnitStandFactory;
class IUnitStand;
struct CharacterId;
struct DistrictProgressionBaseRewardViewModel;
struct DistrictProgressionHighlightRewardViewModel;
struct DistrictProgressionRewardsViewModel;
struct IDistrictProgressionViewInfo;
struct IProgressionUnitStandInfo;
struct ProgressionReward;
enum class DistrictProgressionRewardState;

// The row of a district's rewards. Its cells belong to levels, so all districts share them, and each stays as big as it
// was made.
class DistrictRewards
{
public:
	DistrictRewards(const IDistrictProgressionService& rewards, const IContentItemViewModelFactory& items,
		const HeroLooks& looks, IProgressionRewardUnitStandFactory& stands, IUnitStand& heroStand,
		const IAssetDatabase& assets, const IGameFeaturesConfiguration& features)
		: _rewards(rewards), _items(items), _looks(looks), _stands(stands), _heroStand(heroStand), _assets(assets),
		  _features(features) {}

	void Fill(DistrictProgressionRewardsViewModel& track, const DistrictProgression& progression);

	// The reward with the hero whom the player looks for, if there is one; else the next reward.
	int FindRewardToShow(const DistrictProgression& progression, const CharacterId& hero) const;

	// Removes the heroes in big rewards and the one of a new level, since the screen closes.
	void KillStands();

private:
	using Cell = DistrictProgressionBaseRewardViewModel;

	static std::shared_ptr<Cell> MakeCell(const ProgressionReward& reward);
	void FillReward(Cell& cell, const ProgressionReward& reward, const DistrictProgression& progression,
		DistrictProgressionRewardState state);
	void FillLook(Cell& cell, const IDistrictProgressionViewInfo& look, bool isBig, bool isReady) const;
	void ShowHero(DistrictProgressionHighlightRewardViewModel& cell, const CharacterId& heroId,
		const IProgressionUnitStandInfo& info);
	void KillRewardStands();

	const IDistrictProgressionService& _rewards;
	const IContentItemViewModelFactory& _items;
	const HeroLooks& _looks;
	IProgressionRewardUnitStandFactory& _stands;
	IUnitStand& _heroStand;
	const IAssetDatabase& _assets;
	const IGameFeaturesConfiguration& _features;
	std::vector<Ref<IProgressionRewardUnitStand>> _unitStands;
};

} // namespace rooftop
