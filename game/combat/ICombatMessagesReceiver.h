#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"
#include "base/records/Describe.h"
#include "game/units/UnitType.h"

#include <span>

namespace rooftop {

class IUnit;
struct DamageAttribute;

// What a text over a unit tells. A style may stand for several kinds.
enum class CombatMessageType
{
	None = 0,
	Damage = 1,
	CriticalDamage = 2,
	Heal = 4,
	CriticalHeal = 8,
	Vampirism = 16,
	Focus = 32,
	Evade = 64,
	Block = 128,
	Miss = 256,
	Absorb = 512,
};
ENUM(CombatMessageType, None, Damage, CriticalDamage, Heal, CriticalHeal, Vampirism, Focus, Evade, Block, Miss, Absorb)

struct CombatMessageData
{
	Ref<IUnit> Handler;       // over whom it is shown
	CombatMessageType Type = CombatMessageType::None;
	UnitType UnitReceiver = UnitType::Player; // his team
	int Value = 0;            // 0 for mere notices
	Ref<IUnit> Sender;        // who caused it, if anybody
};

// Where fights tell what is to be read over their units. It is shown elsewhere.
class ICombatMessagesReceiver
{
public:
	virtual ~ICombatMessagesReceiver() = default;

	virtual const Event<CombatMessageData>& OnMessageReceived() const = 0;

	virtual void BuildMessage(IUnit& handler, CombatMessageType type, int value, IUnit* sender) = 0;

	// Of the type that such a hit has.
	virtual void BuildMessage(
		IUnit& handler, std::span<const DamageAttribute> damageAttributes, int value, IUnit* sender) = 0;
};

} // namespace rooftop
