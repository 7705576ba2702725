/*
 * Chooses between the button of the battle pass and that of a district, and lights them up while
 * rewards can be collected. `OnShow` first subscribes to the signals and then reads the whole
 * state, because nothing is heard while the screen is hidden. `ShowDistrict` keeps the district in
 * `_district`, which later highlights and the click on the button use again.
 */
#include "app/windows/battle/ProgressionButtonsMediator.h"

#include "app/windows/ProgressionGuide.h"
#include "base/events/SignalBus.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/core/IAssetDatabase.h"
#include "game/signals/BattleScreenSignals.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/info/IDistrictProgressionViewInfo.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"

#include <algorithm>

namespace rooftop {

ProgressionButtonsMediator::ProgressionButtonsMediator(IWindowModelsFactory& windows, ProgressionGuide& guide,
	SignalBus& signals, const IGameFeaturesConfiguration& features, const IBattlePassProvider& battlePass,
	const IDistrictProgressionProvider& progressions, const IDistrictIdProvider& districts,
	const IAssetDatabase& assets)
	: WindowPart(windows), _signals(signals), _features(features), _battlePass(battlePass), _progressions(progressions),
	  _districts(districts), _assets(assets)
{
	_clicks.push_back(Window.OpenBattlePass.Subscribe([&guide] { guide.ShowBattlePass(); }));
	// Reads `_district` at the click, so the guide opens the district that the button shows by
	// then.
	_clicks.push_back(Window.OpenProgression.Subscribe([this, &guide] { guide.ShowDistrict(_district, "BattleScreen"); }));
}

void ProgressionButtonsMediator::OnShow()
{
	WhileShown(_signals.Subscribe<HighlightProgressionButtonSignal>([this] { HighlightDistrict(); }));
	// Collecting a reward may have been the last one there, so the highlight is worked out anew.
	WhileShown(_signals.Subscribe<DistrictProgressionRewardCollectedSignal>([this] { HighlightDistrict(); }));
	WhileShown(_signals.Subscribe<PlayerDistrictChangedSignal>(
		[this](const PlayerDistrictChangedSignal& signal) { ShowDistrict(signal.DistrictId); }));
	// The signal shows the button whenever the feature is on, without the check of the level that
	// `OnShow` makes.
	WhileShown(_signals.Subscribe<HighlightBattlePassButtonSignal>([this] {
		ShowBattlePass();
		Window.BattlePassButtonViewModel.IsEnabled.Set(_features.Get().IsBattlePassEnabled);
	}));
	WhileShown(_signals.Subscribe<BattlePassPremiumActivatedSignal>([this] { ShowBattlePass(); }));

	const bool isBattlePass = _features.Get().IsBattlePassEnabled;
	ShowDistrict(_districts.PlayerCurrentDistrictId());
	// The district button gives way to the battle pass as soon as that feature is on. Otherwise
	// one district above level 0 is enough, and it needn't be the current one: levels 0, 0 and 1
	// show the button, while 0, 0 and 0 hide it.
	Window.ProgressionButtonViewModel.IsEnabled.Set(!isBattlePass
		&& std::ranges::any_of(_progressions.GetAllProgressions(),
			[](const DistrictProgression& progression) { return progression.LevelInfo().Level > 0; }));
	ShowBattlePass();
	// With the feature on but the pass still at level 0, neither button is enabled here.
	Window.BattlePassButtonViewModel.IsEnabled.Set(isBattlePass && _battlePass.Get().LevelInfo().Level > 0);
}

void ProgressionButtonsMediator::ShowDistrict(const DistrictId& districtId)
{
	// Returns before `_district` is touched, so the button keeps the district it had.
	if (districtId.IsMissing())
		return; // he hasn't been anywhere yet
	_district = districtId;
	const DistrictProgression progression = _progressions.GetProgression(districtId);
	ProgressionButtonViewModel& button = Window.ProgressionButtonViewModel;
	button.IconImage.Set(_assets.GetSprite(progression.ViewInfo().ButtonIconSpriteId));
	button.GlowImage.Set(_assets.GetSprite(progression.ViewInfo().ButtonGlowSpriteId));
	button.IsHighlighted.Set(progression.CanCollectAnyRewards());
}

// Works out the icons and the glow again for the same district, then enables the button whatever
// the levels are, unless the battle pass takes its place.
void ProgressionButtonsMediator::HighlightDistrict()
{
	ShowDistrict(_district);
	Window.ProgressionButtonViewModel.IsEnabled.Set(!_features.Get().IsBattlePassEnabled);
}

void ProgressionButtonsMediator::ShowBattlePass()
{
	const BattlePass pass = _battlePass.Get();
	// Rewards of the premium sequence count only once premium is activated. If just that sequence
	// has one waiting, the button stays dark until then, which is why the activation signal leads
	// here as well.
	Window.BattlePassButtonViewModel.IsHighlighted.Set(
		pass.GetSequence(BattlePassSequenceId::Free).CanCollectAnyRewards()
		|| (pass.IsPremiumActivated() && pass.GetSequence(BattlePassSequenceId::Premium).CanCollectAnyRewards()));
}

} // namespace rooftop
