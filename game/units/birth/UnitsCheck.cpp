/*
 * Checks the units among the loaded content and reports to a ContentReader what would go wrong in
 * the game. CheckUnits is the entry: it passes each unit preset to CheckPreset, then the three
 * templates of each UnitTemplatesSettings to CheckTemplate. A preset is judged against its file
 * name, the heroes and the enemy strengths in the configuration, a template by the components it
 * carries. The checks only add errors and go on, so one run can report several of them.
 */
#include "base/container/TypeKey.h"
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/ContentRule.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IHealthSystem.h"
#include "game/units/ISoundSystem.h"
#include "game/units/IUnitStats.h"
#include "game/units/Skin.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitTemplatesSettings.h"
#include "game/units/parts/Unit.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/enemies/EnemySetConfig.h"
#include "metagame/config/heroes/CharacterConfig.h"

#include <algorithm>

namespace rooftop {

namespace {

// Without a configuration nobody counts as a hero, so a preset without a Skin is then reported.
bool IsHero(const Assets& all, const UnitId& id)
{
	const std::shared_ptr<const GameConfig> config = all.Find<GameConfig>("config");
	return config && FindFirst(config->CharacterSet, &CharacterConfig::Id, CharacterId(id));
}

// Where the configuration names a unit that nobody has, this one may be meant.
bool HasStrength(const Assets& all, const UnitId& id)
{
	const std::shared_ptr<const GameConfig> config = all.Find<GameConfig>("config");
	// Passes if there is nothing to compare with, or if a group lists this id or a name that has
	// no preset. One such unknown name in any group is therefore enough to let each enemy pass.
	return !config || !config->EnemySet || FindFirst(config->EnemySet->EnemyStatsSet, [&](const EnemyStatsConfig& group) {
		return std::ranges::any_of(group.Units, [&](const UnitId& unit) { return unit == id || !all.Find<UnitPreset>(unit.View()); });
	});
}

// The caller must have made sure that the asset is a UnitPreset, since the record is cast without
// a test.
void CheckPreset(const Assets& all, const Asset& asset, ContentReader& reader)
{
	const auto& preset = *static_cast<const UnitPreset*>(asset.Record.get());
	if (preset.Id != UnitId(asset.Name))
		reader.AddError(preset.Id, Format("A unit is found by its file, so this should be \"{0}\".", asset.Name));
	if (!preset.Skin && !IsHero(all, preset.Id))
		reader.AddError(preset, "The unit has no Skin, and it is no hero, who could choose one.");
	// Only a preset with a BehaviourConfig is treated as an enemy here and needs an entry for its
	// strength.
	if (preset.BehaviourConfig && !HasStrength(all, preset.Id))
		reader.AddError(preset.Id, "EnemyStatsSet in config/Enemies.json doesn't say how strong this enemy is.");
	if (preset.Movement.RotateAcceleration <= 0)
		reader.AddError(preset.Movement, "A unit without RotateAcceleration never turns.");
}

// Looks for each of the given types on the body and joins the names of those not found. With two
// missing the first is added without a separator and the second after ", ", while an empty result
// means that nothing is missing.
template<class... Parts>
std::string PartsMissingOf(const SceneObject& body)
{
	std::string missing;
	((body.Find<Parts>() ? missing : missing.append(missing.empty() ? "" : ", ").append(KeyOf<Parts>.Name())), ...);
	return missing;
}

void CheckTemplate(const std::shared_ptr<const SceneObject>& body, UnitType team, ContentReader& reader)
{
	if (!body)
		return reader.Refuse(body, Format("There is no template for units of the team {0}.", team));
	// Every component matches Component, so this finds the first one. The cast gives null if that
	// is something other than a Unit.
	const auto* unit = dynamic_cast<const Unit*>(body->Find<Component>());
	if (!unit)
		reader.Refuse(body, "The first component of the template must be its Unit, or others don't find it.");
	else if (unit->UnitType != team)
		reader.Refuse(body, Format("The UnitType of the template should be {0}.", team));
	// Weapons, equipment and the enemy controller are not asked for, though Unit looks for them
	// too: a template may do without them.
	const std::string missing = PartsMissingOf<IUnitStats, IHealthSystem, IUnitBody, IUnitMovement, IObstaclesDetector,
		IUnitInput, ICombatManager, ISoundSystem>(*body);
	if (!missing.empty())
		reader.Refuse(body, Format("{0}.json has no {1}.", body->Name(), missing));
}

void CheckUnits(const Assets& all, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const Asset& asset : loaded.Assets)
		if (asset.Kind == &RecordOf<UnitPreset>::Info)
			CheckPreset(all, asset, reader);
	for (const UnitTemplatesSettings* templates : loaded.All<UnitTemplatesSettings>())
	{
		CheckTemplate(templates->EnemyTemplate, UnitType::Enemy, reader);
		CheckTemplate(templates->PlayerTemplate, UnitType::Player, reader);
		CheckTemplate(templates->NpcTemplate, UnitType::Neutral, reader);
	}
}

RULE(UnitPreset, Id, Defines("unit"))
RULE(Stat, Name, Names("stat"))
const ContentNames stats("stat", nullptr, [](const AssetLibrary&, ContentNames::Set& names) {
	// The names of stats come from a table in the code, not from an asset, so they are put in by
	// hand under the key that the rule for Stat uses.
	names.insert(std::begin(AllStats), std::end(AllStats));
});
// Nothing here calls CheckUnits; it is handed over by building this object when the program
// starts.
const ContentCheck unitsCheck(&CheckUnits);

} // namespace

} // namespace rooftop
