/*
 * Makes blows out of the hits in the test content and turns a unit's reactions into text. Strike
 * sends a fresh copy from NewHit to one target; Watch lets time pass frame by frame and notes what
 * Reactions says whenever it changes.
 */
#include "tests/game/combat/FightWorld.h"

#include "base/ClassName.h"
#include "engine/assets/Assets.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"

namespace rooftop {

FightWorld::FightWorld() { Assets::Current().Load("tests/content/combat"); }

std::shared_ptr<DamageObject> FightWorld::NewHit(std::string_view name, IUnit& inflictor)
{
	// A copy, so tests may change damage or reactions without touching the loaded asset.
	auto hit = Assets::Current().Get<DamageObject>(name)->Copy();
	hit->Inflictor = inflictor;
	return hit;
}

void FightWorld::Strike(IUnit& who, IUnit& whom, std::string_view hit)
{
	const Ref<IUnit> target = whom;
	who.CombatManager().SendDamage(*NewHit(hit, who), {&target, 1});
}

bool FightWorld::Has(const IUnit& unit, UnitAttribute attribute) { return unit.State().Attributes().Has(attribute); }

std::string FightWorld::Reactions(const IUnit& unit)
{
	std::string names;
	for (const IUnitReaction* reaction : unit.CombatManager().ReactionManager().ActiveReactions())
	{
		const std::string name = ClassName(typeid(*reaction));
		// "KnockdownReaction" becomes "Knockdown"; a name without that ending stays whole.
		names += (names.empty() ? "" : ", ") + name.substr(0, name.rfind("Reaction"));
	}
	return names;
}

std::vector<std::string> FightWorld::Watch(const IUnit& unit, float seconds)
{
	// Turns false if the unit is destroyed meanwhile, which ends the loop before the unit is read
	// again.
	const Ref<const IUnit> watched = unit;
	std::vector<std::string> story{Reactions(unit)};
	for (float time = 0; time < seconds && watched; time += 1.0f / 60)
	{
		Pass(1.0f / 60);
		if (watched && Reactions(unit) != story.back())
			story.push_back(Reactions(unit));
	}
	return story;
}

} // namespace rooftop
