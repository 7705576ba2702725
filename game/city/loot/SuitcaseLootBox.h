/*
 * Declares a thrown loot box that ends by itself if nobody opens it. It joins two roles: as a
 * ThrownLootBox it can be opened and returns to a pool, and as an ISuitcase it is told by Setup
 * which enemy group dropped it.
 */
#pragma once

#include "game/city/ISuitcases.h"
#include "game/city/loot/ThrownLootBox.h"
#include "game/enemies/EnemyGroupId.h"

namespace rooftop {

class EffectsPoolsManger;
class IPlayerProvider;
class ISuitcaseConfiguration;
class SignalBus;
class Text3D;
struct ISuitcaseInfo;

// A suitcase that isn't opened in time vanishes. Some blow up then.
class SuitcaseLootBox : public ThrownLootBox, public ISuitcase
{
public:
	// Selects the settings, the type of loot box and the list in which the suitcase is registered.
	// It must stay the same while the suitcase is enabled, because unregistering searches only the
	// list of the current rarity.
	rooftop::Rarity Rarity{};
	Ref<Text3D> TimerText;
	List<Ref<SceneObject>> TimerElements = Empty; // shown only with the countdown

	void Construct(ISuitcasesService& suitcases, const IPlayerProvider& players, const ISuitcaseConfiguration& configuration,
		SignalBus& signals, EffectsPoolsManger& effects, ISuitcaseAnalyticService& analytics);

	// The group stays until the next call, so a reused suitcase needs a new Setup for its reports
	// to name the right group.
	void Setup(const EnemyGroupId& droppedEnemyGroupId) override { _droppedEnemyGroupId = droppedEnemyGroupId; }
	bool IsTimerEnabled() const override;

	rooftop::LootBoxType LootBoxType() const override;
	bool IsAdsEnabled() const override;
	void Open(const Vector3& place, const IContent& reward) override;

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(SuitcaseLootBox)

private:
	const ISuitcaseInfo& SuitcaseInfo() const;
	std::string AlertName() const; // differs for each suitcase, since several may lie there

	Flow<> LifeCycle();
	Flow<> StartCheckDistanceToPlayer();
	Flow<> BecomeSolid();
	void ShowTime(double seconds);
	void BlowSuitcase();
	// The reason goes to analytics as it is, so changing such a text changes the reports.
	void Vanish(std::string_view reason);

	ISuitcasesService* _suitcasesService = nullptr;
	const IPlayerProvider* _playerProvider = nullptr;
	const ISuitcaseConfiguration* _suitcaseConfiguration = nullptr;
	SignalBus* _signals = nullptr;
	EffectsPoolsManger* _effectsPoolsManager = nullptr;
	ISuitcaseAnalyticService* _suitcaseAnalyticService = nullptr;
	EnemyGroupId _droppedEnemyGroupId;
};

} // namespace rooftop
