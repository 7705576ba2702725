#pragma once

#include "base/events/Event.h"
#include "engine/scene/Component.h"
#include "game/combat/Targets.h"

#include <memory>
#include <vector>

namespace rooftop {

class BoxCollider;
struct DamageObject;
struct Vector3;

// A blow that lasts: whoever touches the object's box meanwhile is hit, and then spared for a moment.
class AbstractLongAttack : public Component
{
public:
	Event<std::span<const Ref<IUnit>>> DamageSending; // after each hit

	void StopCheckHit();

	void WhenCreated() override;
	void WhenTriggerEntered(Collider& other) override;

	DESCRIBED(AbstractLongAttack)

protected:
	// Hits units of these teams; without teams, everybody. `forward` is where the box lies, `scale` how large the object is.
	void Start(IUnit& attacker, std::shared_ptr<const DamageObject> damage, std::vector<UnitType> teams, float window,
		const Vector3& forward, float scale = 1);

	// Whom the attack doesn't hit: by default those whom it has hit within the window.
	virtual bool Spares(const IUnit& unit) const;

	float Window() const { return _window; }

private:
	struct Struck
	{
		Ref<IUnit> Who;
		float Time = 0;
	};

	void Attack(IUnit& unit);

	BoxCollider* _box = nullptr;
	Ref<IUnit> _attacker;
	std::shared_ptr<const DamageObject> _damage; // null while the attack is off
	std::vector<UnitType> _teams;
	float _window = 0;
	std::vector<Struck> _struck;
};

// The long attack of a unit that charges through a crowd. It stands below the unit's body and spares neutral units.
class LongAttackController final : public AbstractLongAttack
{
public:
	void StartCheckHit(std::shared_ptr<const DamageObject> damage, std::vector<UnitType> teams, float maxTimeSinceLastHit);

	DESCRIBED(LongAttackController)

private:
	bool Spares(const IUnit& unit) const override;
};

// Starts the unit's `LongAttackController`. Does nothing if the unit has none.
void StartLongAttack(
	const IUnit& unit, std::shared_ptr<const DamageObject> hit, InteractionMode whom, float maxTimeSinceLastHit);
void StopLongAttack(const IUnit& unit);

// Whether anything has hit the unit within so many seconds.
bool WasJustHit(const IUnit& unit, float seconds);

// The long attack of a thrown thing, such as a shield. It dents cars too, and spares whoever was just hit by anything.
class ObjectLongAttack final : public AbstractLongAttack
{
public:
	float MaxTimeSinceLastHit = 1.2f;

	void StartCheckHit(IUnit& attacker, std::shared_ptr<const DamageObject> damage, std::vector<UnitType> teams);
	void WhenTriggerEntered(Collider& other) override;

	DESCRIBED(ObjectLongAttack)

private:
	bool Spares(const IUnit& unit) const override;
};

// The long attack of a bike that a skill has called. It hits friend and foe.
class BikeCollider final : public AbstractLongAttack
{
public:
	void StartCheckHit(IUnit& attacker, std::shared_ptr<const DamageObject> damage);

	DESCRIBED(BikeCollider)
};

} // namespace rooftop
