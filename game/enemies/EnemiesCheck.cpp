/*
 * Checks the loaded kinds of enemies for settings that contradict each other, and reports what it
 * finds to the content reader. `CheckEnemies` goes through the kinds and hands each to
 * `CheckBehaviour`, which asks the smaller checks for its series and its lists of tactics. The set
 * of tactics is looked up in `ConfigData`, so that has to be found first.
 */
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "game/core/ConfigData.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/MovementTacticConfigs.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/skills/SkillModel.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

namespace {

// The split points cut a line into pieces, and each piece has its value: two points in `Arr` make
// three pieces and need three values. Without a split point there is still one piece, so an
// entirely empty list is refused too.
void CheckWalkList(const EnemyWalkList& list, ContentReader& reader)
{
	if (list.Values.Count() != list.Arr.Count() + 1)
		reader.Refuse(list.Values, "There must be one value more than there are split points in Arr.");
}

// --- Kinds of enemies

void CheckSeries(const SkillsSeriesConfig& series, ContentReader& reader)
{
	// The scoring of targets reads the first skill of a series, so an empty one must be reported
	// here.
	if (series.Skills.IsEmpty())
		reader.AddError(series.Skills, "A series needs a skill.");
}

void CheckBehaviour(const EnemyBehaviourConfig& enemy, const ConfigData& configs, ContentReader& reader)
{
	// Absent and empty are different: a forgotten list is an error, while [] passes and the loop
	// below has nothing to do.
	if (enemy.Series.IsAbsent())
		reader.AddError(enemy.Series, "This is missing. An enemy that never attacks has [].");
	for (const Owned<SkillsSeriesConfig>& series : enemy.Series)
		CheckSeries(*series, reader);

	const EnemyMovementTacticSettings& tactics = *enemy.MovementTactics;
	const MovementTacticConfigsPreset* sets = configs.MovementTacticConfigsPreset.get();
	// The id only matters without a custom set. If the whole preset is missing, no id can be
	// found, and it is refused as well.
	if (!tactics.CustomConfigSet && (!sets || !sets->GetSettings(tactics.ConfigId)))
		reader.Refuse(tactics.ConfigId, Format("There is no set of tactics {0}.", tactics.ConfigId));
	CheckWalkList(tactics.WaitTacticList, reader);
	CheckWalkList(tactics.ReadyForAttackList, reader);

	const EnemyBehaviourConfiguration& behaviour = enemy.EnemyBehaviourConfiguration;
	// A skill without the switch is no error; only the switch without its skill is. The animation
	// below follows the same rule.
	if (behaviour.CanUseEvasion && !behaviour.EvadeSkillModel)
		reader.AddError(behaviour.EvadeSkillModel, "Who dodges needs a skill for it.");
	if (behaviour.HasSpawningAnimation && !behaviour.SpawningAnimation)
		reader.AddError(behaviour.SpawningAnimation, "This is missing.");
}

void CheckEnemies(const Assets& all, const AssetLibrary& loaded, ContentReader& reader)
{
	const auto configs = all.Find<ConfigData>("ConfigData");
	// Without the common settings there is nothing to look the ids up in, so no enemy is checked
	// at all.
	if (!configs)
		return;
	for (const EnemyBehaviourConfig* behaviour : loaded.All<EnemyBehaviourConfig>())
		CheckBehaviour(*behaviour, *configs, reader);
}

// `CheckEnemies` is visible in this file alone and nothing calls it by name, so without this
// object it would never run.
const ContentCheck enemiesCheck(&CheckEnemies);

} // namespace

} // namespace rooftop
