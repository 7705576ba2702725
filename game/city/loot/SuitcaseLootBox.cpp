/*
 * Runs a suitcase from the moment it is switched on until it is opened, blows up or vanishes.
 * WhenEnabled registers it, shows an alert and starts three flows: one counts down, one watches
 * the distance to the player and one changes the layer after the flight. Each ending first reports
 * its reason to analytics and then returns the suitcase to its pool. WhenDisabled takes back the
 * registration and the alert. The settings are looked up by Rarity whenever they are needed.
 */
#include "game/city/loot/SuitcaseLootBox.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/Text3D.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/combat/Targets.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"
#include "metagame/config/world/ISuitcaseConfiguration.h"
#include "metagame/config/world/SuitcaseConfig.h"
#include "metagame/info/ISuitcaseInfo.h"
#include "studio/effects/EffectsPoolsManger.h"

#include <algorithm>
#include <cmath>

namespace rooftop {

DESCRIBE_DERIVED(SuitcaseLootBox, ThrownLootBox, Rarity, TimerText, TimerElements)
RULE(SuitcaseConfig, BlowEffectName, Names("pool"))

void SuitcaseLootBox::Construct(ISuitcasesService& suitcases, const IPlayerProvider& players,
	const ISuitcaseConfiguration& configuration, SignalBus& signals, EffectsPoolsManger& effects,
	ISuitcaseAnalyticService& analytics)
{
	_suitcasesService = &suitcases;
	_playerProvider = &players;
	_suitcaseConfiguration = &configuration;
	_signals = &signals;
	_effectsPoolsManager = &effects;
	_suitcaseAnalyticService = &analytics;
}

const ISuitcaseInfo& SuitcaseLootBox::SuitcaseInfo() const { return _suitcaseConfiguration->GetInfo(Rarity); }
bool SuitcaseLootBox::IsTimerEnabled() const { return SuitcaseInfo().IsSuitcaseTimerEnabled; }
bool SuitcaseLootBox::IsAdsEnabled() const { return SuitcaseInfo().IsAdsEnabled; }

LootBoxType SuitcaseLootBox::LootBoxType() const
{
	switch (Rarity)
	{
		// Three rarities share one type. Common and any value not listed here end up as
		// CommonSuitcase.
		case Rarity::Uncommon:
		case Rarity::Rare:
		case Rarity::Legendary: return LootBoxType::LegendarySuitcase;
		case Rarity::Epic: return LootBoxType::EpicSuitcase;
		default: return LootBoxType::CommonSuitcase;
	}
}

// --- While it lies there

void SuitcaseLootBox::WhenEnabled()
{
	// The base makes the box available for opening, and WhenDisabled takes it out again as its
	// last step.
	ThrownLootBox::WhenEnabled();
	const ISuitcaseInfo& info = SuitcaseInfo();
	for (const Ref<SceneObject>& element : TimerElements)
		element->SetActive(info.IsSuitcaseTimerEnabled);
	_suitcasesService->RegisterSuitcase(Rarity, Object());
	_signals->Tell(ShowAlertSignal{.Name = AlertName(), .Target = Object(), .IndicatorType = IndicatorType::Suitcase,
		.TimerSeconds = info.BlowTimerSeconds, .IsTimerVisible = info.IsSuitcaseTimerEnabled});
	Flows().Start(StartCheckDistanceToPlayer());
	Flows().Start(LifeCycle());
	Flows().Start(BecomeSolid());
}

void SuitcaseLootBox::WhenDisabled()
{
	// The name is built from the instance Id, so it is the same one under which the alert was
	// shown.
	_signals->Tell(HideAlertSignal{AlertName()});
	_suitcasesService->UnregisterSuitcase(Rarity, Object());
	ThrownLootBox::WhenDisabled();
}

std::string SuitcaseLootBox::AlertName() const { return Format("Suitcase_{0}", Object().InstanceId()); }

// Nobody can bump into the suitcase while it flies.
Flow<> SuitcaseLootBox::BecomeSolid()
{
	Object().SetLayer(Layers::Current().Find(LayerName::TransparentUnit));
	co_await Seconds(1);
	Object().SetLayer(Layers::Current().Find(LayerName::LootBox));
}

Flow<> SuitcaseLootBox::LifeCycle()
{
	const Clock& clock = FrameLoop::Current().Time();
	// The end is a fixed point on the clock, so slow frames don't make the countdown longer.
	const double blowTime = clock.Time() + SuitcaseInfo().BlowTimerSeconds;
	// The setting for the timer only decides whether the time is shown. The suitcase ends at
	// blowTime either way.
	for (; clock.Time() < blowTime; co_await NextFrame())
		if (IsTimerEnabled())
			ShowTime(blowTime - clock.Time());
	if (SuitcaseInfo().IsBlowEnabled)
		BlowSuitcase();
	else
		Vanish("Time");
}

void SuitcaseLootBox::ShowTime(double seconds)
{
	// Shows seconds and hundredths, not minutes: 9.25 gives a whole of 9 and a rest of 25, so the
	// text is 09:25, and 75.5 gives 75:50.
	const int whole = static_cast<int>(seconds);
	TimerText->Text = Format("{0:00}:{1:00}", whole, static_cast<int>((seconds - whole) * 100));
}

Flow<> SuitcaseLootBox::StartCheckDistanceToPlayer()
{
	// The place is read once, after this wait, and all later distances are measured from it.
	co_await Seconds(0.5);
	const Vector3 place = Object().Position();
	const auto limit = static_cast<float>(SuitcaseInfo().DisappearDistance);
	const auto isNear = [&] {
		const IUnit* player = _playerProvider->Player(); // there is none between two heroes
		// Without a player the suitcase counts as near, so a change of hero doesn't make it
		// vanish. Squares are compared to spare the root: with a limit of 10, a player 6 and 9
		// away along two axes gives 117, which is more than 100.
		return !player || (player->Body().Position() - place).SquaredLength() <= limit * limit;
	};
	// The player is checked about ten times a second, not in each frame.
	while (isNear())
		co_await Seconds(0.1);
	Vanish("Distance");
}

// --- How it ends

void SuitcaseLootBox::Vanish(std::string_view reason)
{
	_suitcaseAnalyticService->SendSuitcaseVanished(reason, _droppedEnemyGroupId);
	ReturnToPool();
}

void SuitcaseLootBox::Open(const Vector3& place, const IContent& reward)
{
	// Reported first, because the base returns the suitcase to its pool.
	_suitcaseAnalyticService->SendSuitcaseVanished("Opened", _droppedEnemyGroupId);
	ThrownLootBox::Open(place, reward);
}

// A kill may end the scene, so the suitcase is gone by then.
void SuitcaseLootBox::BlowSuitcase()
{
	const ISuitcaseInfo& info = SuitcaseInfo();
	// Copied, since the effect and the search need the place of the blast whatever happens to the
	// suitcase later.
	const Vector3 place = Object().Position();
	_effectsPoolsManager->RetrieveElement<EffectPoolableElement>(EffectSelector(info.BlowEffectName.View()),
		[&](EffectPoolableElement& effect) { effect.Object().SetPosition(place); });

	// The targets are gathered before anyone is hit. A unit that is found more than once is
	// counted and hurt only once.
	std::vector<Ref<IUnit>> hurt;
	// The first number counts the units that aren't on the player's team, the second is 1 if
	// someone on it was in range. Three enemies and the player give 3 and 1.
	std::vector<int> damageDealt = {0, 0};
	for (const Ref<IUnit>& unit : GetTargetsInSphere(place, static_cast<float>(info.BlowRange)))
		if (!std::ranges::count(hurt, unit))
		{
			hurt.push_back(unit);
			if (unit->Team() == UnitType::Player)
				damageDealt[1] = 1;
			else
				++damageDealt[0];
		}
	_suitcaseAnalyticService->SendSuitcaseVanished("Blow", _droppedEnemyGroupId, &damageDealt);
	// After this only the locals and the configuration are used, no member of the suitcase.
	ReturnToPool();
	// All units get the same hit object.
	const auto hit = std::make_shared<DamageObject>();
	hit->Damage = static_cast<float>(info.BlowDamage);
	// An earlier hit may have removed a unit further on in the list, so each one is checked again
	// just before its turn.
	for (const Ref<IUnit>& unit : hurt)
		if (unit)
			unit->TakeHit(hit);
}

} // namespace rooftop
