#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "engine/animation/HumanBone.h"
#include "engine/scene/LayerMask.h"
#include "game/enemies/BotsBrainId.h"

namespace rooftop {

struct ActiveSkillModel;
struct AnimatorTriggerInfo;
struct EnemyMovementTacticSettings;
struct SkillsSeriesConfig;
struct UnitStage;

// What a kind of enemy sees and hears, how long it looks for whom it lost, and how it dodges. Distances are metres, times
// seconds, pairs go from the least to the most.
struct EnemyBehaviourConfiguration
{
	// It sees somebody in its field of view only if nothing hides any of these bones.
	float DetectionDistance = 40;
	float FieldOfView = 80; // degrees, half of them to each side
	LayerMask IgnoreLayersToDetectPlayerBones;
	List<HumanBone> DetectionBones = {HumanBone::Chest, HumanBone::Head};
	float DetectPlayerDelay = 1; // between two searches, once it has found somebody

	// It hears everybody who is so near: the first radius counts while it suspects nothing, the second in a fight.
	float MinDetectRadius = 3;
	float MaxDetectRadius = 15;
	float NotifyAlliesDistance = 10; // allies who stand nearer learn of its targets

	// It looks for a lost target near the place where it saw him last, and then goes home.
	Vector2 LastTargetPositionRandomOffsetRange = {1, 4};
	float EnemyLooseTime = 5; // the longest time that it runs there
	float EnemyStandTime = 3; // how long it looks around there
	float WanderMinPauseDuration = 0.5f;
	float WanderMaxPauseDuration = 1;
	float WanderMinDistance = 2;
	float WanderMaxDistance = 3;
	float WanderRate = 5; // how wildly it turns
	int WanderTargetRetries = 2;

	bool DoNotWaitForSkillCompletions = false;  // it may attack while one of its skills still runs
	bool UseCustomAttackSeriesCooldown = false; // if true, the `SeriesCooldown` of each series counts
	bool UseThreatMaxValue = false;             // before a blow its threat grows up to 1, and not only to `MinimalThreat`

	bool CanUseEvasion = false;
	std::shared_ptr<const ActiveSkillModel> EvadeSkillModel;
	float EvasionChance = 0.3f; // for each time that it could dodge; 1 is always
	int MaxEvasionsInARow = 5;  // before it has to attack itself

	bool HasSpawningAnimation = false;
	Owned<AnimatorTriggerInfo> SpawningAnimation;

	DESCRIBED(EnemyBehaviourConfiguration)
};

// How a kind of enemy thinks and fights.
struct EnemyBehaviourConfig
{
	BotGroupId GroupId;             // enemies of this group share their turns
	float AttackSeriesCooldown = 0; // seconds
	List<Owned<SkillsSeriesConfig>> Series; // an enemy that never attacks has an empty list
	Owned<EnemyMovementTacticSettings> MovementTactics = New;
	rooftop::EnemyBehaviourConfiguration EnemyBehaviourConfiguration;
	List<Owned<UnitStage>> Stages = Empty; // stages of its health, of which the first that fits counts

	DESCRIBED(EnemyBehaviourConfig)
};

} // namespace rooftop
