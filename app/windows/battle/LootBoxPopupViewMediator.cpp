/*
 * Offers a button for the first available loot box, pays out its reward and shows the cash. A
 * click or the input action leads to `GetBonusReward`, which fixes box, type and reward in a
 * `Request` and hands it to `CollectLootBoxBonus`, directly or by way of a rewarded ad. The payout
 * leaves the reward in `_rewardContent`, where `CollectResource` finds it when the window asks for
 * the collect effect.
 */
#include "app/windows/battle/LootBoxPopupViewMediator.h"

#include "app/windows/rewards/CashFlight.h"
#include "base/Errors.h"
#include "base/ids/DistrictId.h"
#include "base/ids/RewardedPlacementName.h"
#include "base/text/Format.h"
#include "engine/animation/HumanBone.h"
#include "engine/scene/SceneObject.h"
#include "game/ads/RewardedAdProcessingUiWrapper.h"
#include "game/city/BaseLootBoxObject.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/city/ILootBoxService.h"
#include "game/city/ISuitcases.h"
#include "game/interactions/IInventoryDecorator.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "metagame/contents/CashIn.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"

namespace rooftop {

namespace {

struct KindOfLootBox
{
	const char* Label; // of the button that opens it
	RewardedPlacementName Placement;
	bool LetsCashFly = false; // to its counter
};

// Every type that can turn up needs a case here, or label, ad and payout all end in the exception.
// The values follow the order of the fields, and a case that leaves out the third one keeps its
// cash from flying.
KindOfLootBox KindOf(LootBoxType type)
{
	using Placement = RewardedPlacementName;
	switch (type)
	{
		case LootBoxType::Chest: return {"common_button/ClaimReward", Placement::LocationLootbox, true};
		case LootBoxType::Graffiti: return {"common_button/CompleteGraffiti", Placement::LocationGraffiti, true};
		case LootBoxType::CommonSuitcase: return {"common_button/OpenSuitcase", Placement::CommonSuitcase};
		case LootBoxType::LegendarySuitcase: return {"common_button/OpenSuitcase", Placement::LegendarySuitcase};
		case LootBoxType::EpicSuitcase: return {"common_button/OpenSuitcase", Placement::EpicSuitcase};
		case LootBoxType::ZovozizadBox: return {"common_button/OpenHeroBox", Placement::HeroBoxOpen};
		case LootBoxType::Dwarf: return {"common_button/ClaimReward", Placement::DwarfOpen, true};
	}
	throw NotImplementedException(Format("LootBoxType {0} is not supported yet", static_cast<int>(type)));
}

LocalizationId LabelOf(const BaseLootBoxObject& box)
{
	// The cast gives null for a box that is no suitcase. So only a suitcase with its timer running
	// asks to be defused; with the timer off, it takes the label of its kind like the others.
	const auto* suitcase = dynamic_cast<const ISuitcase*>(&box);
	const bool isTicking = suitcase && suitcase->IsTimerEnabled();
	return LocalizationId(isTicking ? "common_button/DefuseSuitcase" : KindOf(box.LootBoxType()).Label);
}

} // namespace

LootBoxPopupViewMediator::LootBoxPopupViewMediator(IWindowModelsFactory& windows, ILootBoxService& boxes,
	const IPlayerProvider& players, IInputManager& input, RewardedAdProcessingUiWrapper& adButton,
	IInventoryDecorator& counted, CashFlight& cash, ICashFlowAnalyticSender& earnings,
	const IDistrictIdProvider& districts)
	: WindowMediator(windows), _boxes(boxes), _players(players), _input(input), _adButton(adButton), _counted(counted),
	  _cash(cash), _earnings(earnings), _districts(districts)
{
	_listeners.push_back(Window.OnOpenBoxButtonClick.Subscribe([this] { GetBonusReward(); }));
	_listeners.push_back(Window.PlayCollectEffect.Subscribe([this](LootBoxType type) { CollectResource(type); }));
}

void LootBoxPopupViewMediator::AfterShow()
{
	WhileShown(_boxes.FirstAvailableLootBox().Subscribe([this](const Ref<BaseLootBoxObject>& box) { ShowButton(box); }));
	// A new player has a new skin, so the head has to be looked up again after a spawn.
	WhileShown(_players.OnSpawnPlayer().Subscribe([this] { FollowHead(); }));
	WhileShown(_input.States().OnSetState.Subscribe([this](std::string_view action, ButtonState state, float) {
		if (state == ButtonState::Press && action == "Interaction")
			GetBonusReward();
	}));
}

// Other windows count what the player has.
void LootBoxPopupViewMediator::OnHide() { _counted.Reset(); }

void LootBoxPopupViewMediator::ShowButton(const Ref<BaseLootBoxObject>& box)
{
	if (box)
		Window.ShowOpenBoxButton.Execute(true, box->IsAdsEnabled(), LabelOf(*box));
	else
		Window.ShowOpenBoxButton.Execute(false, false, LocalizationId(""));
}

void LootBoxPopupViewMediator::FollowHead()
{
	// There may be no player yet; the position then stays as it was.
	if (const IUnit* player = _players.Player())
		Window.PlayerHeadPosition.Set(player->Skin().GetBone(HumanBone::Head));
}

void LootBoxPopupViewMediator::GetBonusReward()
{
	const Ref<BaseLootBoxObject> box = _boxes.FirstAvailableLootBox().Value();
	if (!box)
		return;
	const LootBoxType type = box->LootBoxType();
	// The reward is fetched once, so that what the window shows and what the service hands out are
	// the same, even after an ad.
	const Request request{box, type, _boxes.GetLootBoxReward(type)};
	if (!box->IsAdsEnabled())
		return CollectLootBoxBonus(request);
	// The pointer has an empty owner: it refers to the button inside `Window` without keeping it
	// alive or deleting it. The callback holds its own copy of the request, so it pays for this
	// box even if another one is first by then.
	_adButton.Watch({std::shared_ptr<void>(), &Window.WatchAdButton}, KindOf(type).Placement,
		[this, request](const std::string&) { CollectLootBoxBonus(request); });
}

void LootBoxPopupViewMediator::CollectLootBoxBonus(const Request& request)
{
	// Has to be stored before `OpenBox` is executed, because the effect that the window plays
	// reads it in `CollectResource`.
	_rewardContent = request.Reward;
	const int cash = CashIn(_rewardContent.get());
	// A reward without cash is neither reported as earned nor shown, but its box is opened all the
	// same.
	if (cash)
	{
		_earnings.EarnedFromLootBox(Cash(cash), KindOf(request.Type).Placement, _districts.PlayerCurrentDistrictId());
		FollowHead();
		Window.OpenBox.Execute(cash, request.Type);
	}
	_boxes.OpenLootBox(request.Type, request.Box, request.Reward);
	_counted.AddCash(cash);
}

void LootBoxPopupViewMediator::CollectResource(LootBoxType type)
{
	const int cash = CashIn(_rewardContent.get());
	// A common suitcase resets the count at once, whatever it held. A chest with 50 cash sends 50
	// flying from the anchor, and one with none does nothing here.
	if (!KindOf(type).LetsCashFly)
		_counted.Reset();
	else if (cash)
		_cash.Fly(cash, Window.CashSpawnAnchor.Value());
}

} // namespace rooftop
