#pragma once

#include "app/windows/WindowMediator.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "ui/progress/DistrictProgressionCollectRewardViewModel.h"

namespace rooftop {

class IAdsService;
class IBattlePassProvider;
class ICharacterStandProgression;
class IDistrictProgressionProvider;
class IGameFeaturesConfiguration;
class RewardCollector;
class RewardEquipper;
class RewardedAdProcessingUiWrapper;
struct BattlePassScreenModel;
struct CollectedReward;
struct DistrictId;
struct DistrictProgressionViewModel;

// Over the screen of the battle pass, or of a district: the reward that the player has just collected. From here he
// collects the next ones, goes to use what he has got, or back, and then the cash among them flies to its counter.
class CollectRewardViewMediator final : public WindowMediator<DistrictProgressionCollectRewardViewModel>,
	public INeedInitialize
{
public:
	CollectRewardViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		const IGameFeaturesConfiguration& features, IAdsService& ads, const IBattlePassProvider& battlePass,
		const IDistrictProgressionProvider& progressions, RewardCollector& rewards, RewardedAdProcessingUiWrapper& adButton,
		ICharacterStandProgression& stand, RewardEquipper& equipper);

	void Initialize() override;

protected:
	void OnShow() override;
	void OnHide() override;

private:
	bool IsBattlePass() const;

	// Does something on the screen behind the popup.
	template<class Action>
	void OnScreen(Action action);

	void TryGetReward();
	void TryGetRewardOfBattlePass(int level);
	void TryGetRewardOfDistrict(const DistrictId& district, int level);
	void ObtainReward(const DistrictId& district, int level, bool isAdWatched);
	void Count(const CollectedReward& reward);
	void Close();

	void EquipReward();
	Flow<> CollectCashLater();

	const IGameFeaturesConfiguration& _features;
	IAdsService& _ads;
	const IBattlePassProvider& _battlePass;
	const IDistrictProgressionProvider& _progressions;
	RewardCollector& _rewards;
	RewardedAdProcessingUiWrapper& _adButton;
	ICharacterStandProgression& _stand;
	RewardEquipper& _equipper;
	std::shared_ptr<BattlePassScreenModel> _battlePassScreen;
	std::shared_ptr<DistrictProgressionViewModel> _districtScreen;
	Flows _later;
};

} // namespace rooftop
