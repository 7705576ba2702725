#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"
#include "base/records/Describe.h"
#include "game/units/UnitType.h"

#include <span>

namespace rooftop {

class IUnit;
struct DamageAttribute;

// What a text over a unit tells. Several kinds may look the same.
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
	Ref<IUnit> Handler;       // the unit over which the text is shown
	CombatMessageType Type = CombatMessageType::None;
	UnitType UnitReceiver = UnitType::Player; // the team of that unit
	int Value = 0;            // 0 for texts without a number
	Ref<IUnit> Sender;        // the unit that caused it, if any
};

// Fights report here what players should read over units. Others listen and show it.
class ICombatMessagesReceiver
{
public:
	virtual ~ICombatMessagesReceiver() = default;

	virtual const Event<CombatMessageData>& OnMessageReceived() const = 0;

	virtual void BuildMessage(IUnit& handler, CombatMessageType type, int value, IUnit* sender) = 0;

	// Finds the text's kind by the attributes of the hit.
	virtual void BuildMessage(
		IUnit& handler, std::span<const DamageAttribute> damageAttributes, int value, IUnit* sender) = 0;
};

} // namespace rooftop
