/*
 * Declares the two notifiers of collected rewards and the base that they share. The base holds the
 * common services and builds the popup; each notifier adds the source of its own pictures and
 * implements the interface that callers use.
 */
#pragma once

#include "app/windows/progress/ICollectRewardNotifiers.h"

#include <memory>

namespace rooftop {

class IAssetDatabase;
class IBattlePassSequenceConfiguration;
class ICharacterStandProgression;
class IDistrictProgressionProvider;
class IGameFeaturesConfiguration;
class IPopupProvider;
class RewardPanels;
struct DistrictProgressionCollectRewardViewModel;
struct SpriteAssetId;

// Has no virtual methods and a protected constructor, so it serves only as a part of the notifiers
// below and is not a type to call or delete through.
class ProgressionCollectRewardNotifier
{
protected:
	ProgressionCollectRewardNotifier(IPopupProvider& popups, ICharacterStandProgression& stand, const RewardPanels& panels,
		const IAssetDatabase& assets)
		: _popups(popups), _assets(assets), _stand(stand), _panels(panels) {}

	// The title picture stands above rewards that nobody owns.
	DistrictProgressionCollectRewardViewModel& Show(const IContent& reward, const LocalizationId& label,
		const SpriteAssetId& icon, const SpriteAssetId& titlePicture, int nextRewardLevel);

private:
	// Neither these nor the references in the derived classes are owned, so what they point to
	// must outlive the notifier.
	IPopupProvider& _popups;
	const IAssetDatabase& _assets;
	ICharacterStandProgression& _stand;
	const RewardPanels& _panels;
};

// The second base has no access word and is therefore private: callers see Notify from the
// interface but cannot reach Show.
class BattlePassCollectRewardNotifier final : public IBattlePassCollectRewardNotifier, ProgressionCollectRewardNotifier
{
public:
	BattlePassCollectRewardNotifier(IPopupProvider& popups, ICharacterStandProgression& stand, const RewardPanels& panels,
		const IAssetDatabase& assets, const IBattlePassSequenceConfiguration& configuration)
		: ProgressionCollectRewardNotifier(popups, stand, panels, assets), _configuration(configuration) {}

	void Notify(const IContent& rewardContent, const LocalizationId& rewardLabelKey, int nextRewardLevel) override;

private:
	// Read at each Notify and not copied at construction, so a later popup takes the look that is
	// current by then.
	const IBattlePassSequenceConfiguration& _configuration;
};

class DistrictProgressionCollectRewardNotifier final : public IDistrictProgressionCollectRewardNotifier,
	ProgressionCollectRewardNotifier
{
public:
	DistrictProgressionCollectRewardNotifier(IPopupProvider& popups, ICharacterStandProgression& stand,
		const RewardPanels& panels, const IAssetDatabase& assets, const IDistrictProgressionProvider& progressions,
		const IGameFeaturesConfiguration& features)
		: ProgressionCollectRewardNotifier(popups, stand, panels, assets), _progressions(progressions),
		  _features(features) {}

	// The ad flag is used twice: it goes to the window as it is, and it also enables the exit
	// button. The district is looked up by its id at each call.
	void Notify(const IContent& droppedRewardContent, const LocalizationId& droppedRewardLabelKey, bool isNextRewardAds,
		const DistrictId& districtId, int nextRewardLevel) override;

private:
	const IDistrictProgressionProvider& _progressions;
	const IGameFeaturesConfiguration& _features;
};

} // namespace rooftop
