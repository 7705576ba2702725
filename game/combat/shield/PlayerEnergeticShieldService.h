/*
 * Declares the service that holds the charges of the player's shield, refills them in battle and
 * spends them on hits. Its owner and numbers come in through `SetPlayer` and `UpdateStats`, and
 * `Initialize` has to run for battles to be followed. Others can watch `AbsorbHits` but not change
 * it.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/ids/UnitId.h"
#include "game/combat/IPlayerEnergeticShieldService.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class ICombatMessagesReceiver;
class IHighlightUnitEffectService;
class IPlayerProvider;

class PlayerEnergeticShieldService final : public IPlayerEnergeticShieldService, public IInitialize
{
public:
	PlayerEnergeticShieldService(
		const IPlayerProvider& players, ICombatMessagesReceiver& messages, IHighlightUnitEffectService& highlight);

	const Property<int>& AbsorbHits() const override { return _absorbHits; }

	void Initialize() override;
	void SetPlayer(const UnitPreset* skillOwnerPreset) override;
	void UpdateStats(float shieldCooldown, int shieldStrength, bool shouldBeReflected, int breakPriority,
		std::shared_ptr<const DamageObject> reflectionDamage) override;
	// True means that a charge was spent on this hit; false changes nothing.
	bool TryAbsorbHits(IUnit& unit, const DamageObject& receivedDamage) override;

private:
	void Follow(IUnit& player);
	void FollowBattle(const IUnit& player);
	Flow<> KeepFull();
	bool CanFill() const;
	void SetAbsorbHits(int charges);
	void Reflect(const DamageObject& receivedDamage);

	const IPlayerProvider& _players;
	ICombatMessagesReceiver& _messages;
	IHighlightUnitEffectService& _highlight;

	Property<int> _absorbHits;
	double _fillTime = 0; // the time of the game from which the shield may fill up
	// The state last seen, by which entering and leaving battle are told from other changes of
	// attributes.
	bool _isInBattle = false;

	// What the skill says.
	UnitId _skillOwner; // missing if nobody has it
	float _shieldCooldown = 0;
	int _shieldStrength = 0;
	bool _shouldBeReflected = false;
	// Becomes the priority of the reflected damage.
	int _breakPriority = 0;
	// Null means no reflection, even if `_shouldBeReflected` is set.
	std::shared_ptr<const DamageObject> _reflectionDamage;

	Subscription _spawn;
	Subscription _attributes;
	CoroutineContainer _battleRoutine;
};

} // namespace rooftop
