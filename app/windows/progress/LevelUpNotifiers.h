/*
 * Shows a newly reached level in one window, whichever track it belongs to. The base does the
 * drawing, while each derived class collects the facts of its own track, calls Show with them and
 * may complete the window it gets back. The base is inherited privately, so callers see Notify and
 * nothing of the shared part.
 */
#pragma once

#include "app/windows/progress/ILevelUpNotifiers.h"
#include "base/ids/SpriteAssetId.h"

#include <memory>

namespace rooftop {

class IAssetDatabase;
class IBattlePassProvider;
class IBattlePassSequenceConfiguration;
class IBattlePassSequenceService;
class IDistrictProgressionProvider;
class IDistrictProgressionService;
class IGameFeaturesConfiguration;
class IUINavigator;
class IUnitStand;
class RewardPanels;
class Skill;
struct ContentItem;
struct DistrictProgressionLevelUpViewModel;
struct LocalizationId;

// Exists only as a base: its constructor is protected, and it keeps references to services that
// must outlive it.
class ProgressionLevelUpNotifier
{
protected:
	ProgressionLevelUpNotifier(IUINavigator& navigator, IUnitStand& stand, const RewardPanels& panels,
		const IAssetDatabase& assets, const IDistrictProgressionService& districts)
		: _districts(districts), _navigator(navigator), _stand(stand), _panels(panels), _assets(assets) {}

	// How a level looks. It holds references except for the number, so it is good for the duration
	// of a call to Show and must not be stored.
	struct Level
	{
		const SpriteAssetId& Icon;
		const SpriteAssetId& Background;
		const LocalizationId& Title;
		int Number;
	};

	// Returns the window already shown and filled, for details that only one track has. Throws if
	// the reward's content has no panel.
	DistrictProgressionLevelUpViewModel& Show(const Level& level, const ContentItem& reward, const LocalizationId& label);

	// Used here to draw random skills, and by the district notifier to look up a level's reward.
	const IDistrictProgressionService& _districts;

private:
	// A null skill means that it isn't known yet, and several possible ones are offered instead.
	void OfferSkills(DistrictProgressionLevelUpViewModel& window, const std::shared_ptr<const Skill>& certain) const;

	IUINavigator& _navigator;
	IUnitStand& _stand;
	const RewardPanels& _panels;
	const IAssetDatabase& _assets;
};

// Does nothing while the battle pass is off or level-up windows are disabled.
class BattlePassLevelUpNotifier final : public IBattlePassLevelUpNotifier, ProgressionLevelUpNotifier
{
public:
	BattlePassLevelUpNotifier(IUINavigator& navigator, IUnitStand& stand, const RewardPanels& panels,
		const IAssetDatabase& assets, const IDistrictProgressionService& districts,
		const IGameFeaturesConfiguration& features, const IBattlePassProvider& battlePass,
		const IBattlePassSequenceConfiguration& configuration, const IBattlePassSequenceService& sequences)
		: ProgressionLevelUpNotifier(navigator, stand, panels, assets, districts), _features(features),
		  _battlePass(battlePass), _configuration(configuration), _sequences(sequences) {}

	void Notify(int level) override;

private:
	const IGameFeaturesConfiguration& _features;
	const IBattlePassProvider& _battlePass;
	const IBattlePassSequenceConfiguration& _configuration;
	const IBattlePassSequenceService& _sequences;
};

// The counterpart for districts, which does nothing while the battle pass is on.
class DistrictProgressionLevelUpNotifier final : public IDistrictProgressionLevelUpNotifier, ProgressionLevelUpNotifier
{
public:
	DistrictProgressionLevelUpNotifier(IUINavigator& navigator, IUnitStand& stand, const RewardPanels& panels,
		const IAssetDatabase& assets, const IDistrictProgressionService& districts,
		const IGameFeaturesConfiguration& features, const IDistrictProgressionProvider& progressions)
		: ProgressionLevelUpNotifier(navigator, stand, panels, assets, districts), _features(features),
		  _progressions(progressions) {}

	void Notify(const DistrictId& districtId, int level) override;

private:
	const IGameFeaturesConfiguration& _features;
	const IDistrictProgressionProvider& _progressions;
};

} // namespace rooftop
