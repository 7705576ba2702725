/*
 * Lets a hit meet two layers of protection before it can cost health. The energetic shield is
 * asked first and, if it takes the hit, the handling ends there; otherwise the unit's absorb
 * points are spent on the damage. The hit object is changed in place, so whatever handles it
 * afterwards sees the reduced damage and the softened reactions.
 */
#include "base/container/Container.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/combat/IPlayerEnergeticShieldService.h"
#include "game/combat/ImpactEffectsSettings.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/handlers/AbstractDamageHandler.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"

#include <algorithm>

namespace rooftop {

// The shields in front of a unit's health: the player's energetic one, which blocks whole hits, and then the points that
// skills gave the unit.
struct ReflectiveShieldDamageHandler final : AbstractDamageHandler
{
	void Construct(
		IPlayerEnergeticShieldService& shield, ICombatMessagesReceiver& messages, const ImpactEffectsSettings& settings)
	{
		_shield = &shield;
		_messages = &messages;
		_settings = &settings.HapticEffectSettings;
	}

	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		if (_shield->TryAbsorbHits(unit, *hit))
			return HitGoesOn::No;
		// Asked before Absorb, which may spend the last points: a hit that empties the pool is
		// still played and softened.
		if (unit.State().AbsorbHealth().Value() > 0)
		{
			Absorb(unit, *hit);
			_settings->Play(*hit);
			Soften(*hit);
		}
		return HitGoesOn::Yes;
	}

	DESCRIBED(ReflectiveShieldDamageHandler)

private:
	void Absorb(IUnit& unit, DamageObject& hit) const
	{
		const float pool = unit.State().AbsorbHealth().Value();
		// With 30 points left, a hit of 50 goes on with 20 and empties the pool; a hit of 12 goes
		// on with 0 and leaves 18.
		const float absorbed = std::min(hit.Damage, pool);
		if (absorbed <= 0)
			return;
		// The message drops the fraction, while the damage and the pool keep it.
		_messages->BuildMessage(unit, CombatMessageType::Absorb, static_cast<int>(absorbed), hit.Inflictor.Get());
		hit.Damage -= absorbed;
		unit.State().SetAbsorbHealth(pool - absorbed);
	}

	// Softens the first web and the first stun of the hit.
	static void Soften(DamageObject& hit)
	{
		if (auto* web = Find<WebDisableReactionData>(hit))
			web->DisableDuration = 0;
		if (auto* stun = Find<StunnReactionData>(hit))
			stun->RecoveryDuration /= 2;
	}

	template<class Reaction>
	static Reaction* Find(DamageObject& hit)
	{
		for (const Owned<UnitReactionData>& reaction : hit.Reactions)
			if (auto* found = dynamic_cast<Reaction*>(reaction.Get()))
				return found;
		return nullptr;
	}

	IPlayerEnergeticShieldService* _shield = nullptr;
	ICombatMessagesReceiver* _messages = nullptr;
	const HapticEffectSettings* _settings = nullptr;
};
DESCRIBE_DERIVED(ReflectiveShieldDamageHandler, AbstractDamageHandler)

} // namespace rooftop
