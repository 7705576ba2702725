#pragma once

#include "app/windows/WindowPart.h"
#include "base/ids/DistrictId.h"
#include "ui/battle/BattleScreenViewModel.h"

namespace rooftop {

class IAssetDatabase;
class IBattlePassProvider;
class IDistrictIdProvider;
class IDistrictProgressionProvider;
class IGameFeaturesConfiguration;
class ProgressionGuide;
class SignalBus;

// The button of the battle pass, or of the district where the player is. It glows while a reward waits there.
class ProgressionButtonsMediator final : public WindowPart<BattleScreenViewModel>
{
public:
	ProgressionButtonsMediator(IWindowModelsFactory& windows, ProgressionGuide& guide, SignalBus& signals,
		const IGameFeaturesConfiguration& features, const IBattlePassProvider& battlePass,
		const IDistrictProgressionProvider& progressions, const IDistrictIdProvider& districts,
		const IAssetDatabase& assets);

protected:
	void OnShow() override;

private:
	void ShowDistrict(const DistrictId& districtId);
	void HighlightDistrict();
	void ShowBattlePass();

	SignalBus& _signals;
	const IGameFeaturesConfiguration& _features;
	const IBattlePassProvider& _battlePass;
	const IDistrictProgressionProvider& _progressions;
	const IDistrictIdProvider& _districts;
	const IAssetDatabase& _assets;
	DistrictId _district; // of the button
	std::vector<Subscription> _clicks;
};

} // namespace rooftop
