#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "game/core/ConfigData.h"
#include "game/enemies/BrainConfig.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/MovementTacticConfigs.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/skills/SkillModel.h"
#include "game/units/AnimatorTriggerInfo.h"

#include <algorithm>

namespace rooftop {

namespace {

// --- Turns

bool HasGroup(const BrainConfig& brain, BotGroupId id)
{
	return std::ranges::any_of(
		brain.BaseGroupConfigs, [&](const BotGroupConfig& group) { return group.GroupId == id && group.MaxAttackers > 0; });
}

void CheckBrain(const std::shared_ptr<const BrainConfig>& brain, ContentReader& reader)
{
	if (!brain)
		return;
	if (brain->MaxAttackers <= 0)
		reader.AddError(brain->MaxAttackers, "Nobody would ever attack.");
	for (const BotGroupsPrioritySequence& sequence : brain->PriorityConfig.Sequences)
		for (const BotGroupId& group : sequence.Groups)
			if (!HasGroup(*brain, group))
				reader.AddError(group, Format("BaseGroupConfigs lets nobody of the group {0} attack.", group));
}

// --- Tactics

void CheckPair(const Vector2& pair, ContentReader& reader)
{
	if (pair.x < 0 || pair.y < pair.x || pair.y == 0)
		reader.AddError(pair, "This goes from the least to the most, and the most is above 0.");
}

void CheckTactics(const MovementTacticConfigSet& set, ContentReader& reader)
{
	const AbstractBaseTacticConfig* all[] = {&set.IdleConfig, &set.KeepDistance, &set.RandomMoveInAttackReady,
		&set.RandomMoveInAttackRecovery, &set.Retreat, &set.LostTarget, &set.RunAway};
	for (const AbstractBaseTacticConfig* tactic : all)
		CheckPair(tactic->ExecuteDuration, reader);
	for (const RandomMoveTacticConfig* tactic : {&set.RandomMoveInAttackReady, &set.RandomMoveInAttackRecovery})
	{
		CheckPair(tactic->TargetAreasRadius, reader);
		CheckPair(tactic->UnitAreasRadius, reader);
	}
	CheckPair(set.KeepDistance.AllowedDistance, reader);
	CheckPair(set.Retreat.DistanceRange, reader);
	CheckPair(set.LostTarget.DistanceRange, reader);
}

void CheckWalkList(const EnemyWalkList& list, ContentReader& reader)
{
	if (list.Values.Count() != list.Arr.Count() + 1)
		reader.Refuse(list.Values, "There must be one value more than there are split points in Arr.");
}

// --- Kinds of enemies

void CheckSeries(const SkillsSeriesConfig& series, ContentReader& reader)
{
	if (series.Skills.IsEmpty())
		reader.AddError(series.Skills, "A series needs a skill.");
}

void CheckBehaviour(const EnemyBehaviourConfig& enemy, const ConfigData& configs, ContentReader& reader)
{
	if (enemy.Series.IsAbsent())
		reader.AddError(enemy.Series, "This is missing. An enemy that never attacks has [].");
	for (const Owned<SkillsSeriesConfig>& series : enemy.Series)
		CheckSeries(*series, reader);
	if (configs.BotsConfig && configs.BotsConfig->PlayerTargetBrainConfig
		&& !HasGroup(*configs.BotsConfig->PlayerTargetBrainConfig, enemy.GroupId))
		reader.AddError(enemy.GroupId, Format("Nobody of the group {0} ever gets a turn.", enemy.GroupId));

	const EnemyMovementTacticSettings& tactics = *enemy.MovementTactics;
	const MovementTacticConfigsPreset* sets = configs.MovementTacticConfigsPreset.get();
	if (tactics.CustomConfigSet)
		CheckTactics(*tactics.CustomConfigSet, reader);
	else if (!sets || !sets->GetSettings(tactics.ConfigId))
		reader.Refuse(tactics.ConfigId, Format("There is no set of tactics {0}.", tactics.ConfigId));
	CheckWalkList(tactics.WaitTacticList, reader);
	CheckWalkList(tactics.ReadyForAttackList, reader);

	const EnemyBehaviourConfiguration& behaviour = enemy.EnemyBehaviourConfiguration;
	if (behaviour.CanUseEvasion && !behaviour.EvadeSkillModel)
		reader.AddError(behaviour.EvadeSkillModel, "Who dodges needs a skill for it.");
	if (behaviour.HasSpawningAnimation && !behaviour.SpawningAnimation)
		reader.AddError(behaviour.SpawningAnimation, "This is missing.");
}

void CheckEnemies(const Assets& all, const AssetLibrary& loaded, ContentReader& reader)
{
	const auto configs = all.Find<ConfigData>("ConfigData");
	if (!configs)
		return;
	for (const EnemyBehaviourConfig* behaviour : loaded.All<EnemyBehaviourConfig>())
		CheckBehaviour(*behaviour, *configs, reader);
	for (const MovementTacticConfigsPreset* tactics : loaded.All<MovementTacticConfigsPreset>())
		for (const auto& set : tactics->ConfigSet)
			CheckTactics(set, reader);
	for (const BotsConfig* turns : loaded.All<BotsConfig>())
	{
		CheckBrain(turns->PlayerTargetBrainConfig, reader);
		CheckBrain(turns->NeutralTargetBrainConfig, reader);
	}
}

const ContentCheck enemiesCheck(&CheckEnemies);

} // namespace

} // namespace rooftop
