/*
 * Seizes the found enemies and drags them to the hero, driven by events of the animation that
 * SkillSequence starts. The spawn event only plays sounds; the yank event deals the damage and
 * then starts one pull for each enemy that is left.
 */
#include "game/skills/webs/PullEnemiesSkill.h"

#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/skills/Makes.h"
#include "game/units/AvatarMeshElement.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(PullEnemiesSkillModel, ActiveSkillModel, ShootTrigger, YankDuration, YankCurve, ShootSound, Damage)
MAKES(PullEnemiesSkillModel, PullEnemiesSkill)

Flow<> PullEnemiesSkill::SkillSequence()
{
	Unit().Skin().SetElementEnabled(AvatarMeshElement::Tentacles, true);
	co_await StartTrigger(_model.ShootTrigger);
}

void PullEnemiesSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::WebSpawn)
		for ([[maybe_unused]] const Ref<IUnit>& seized : FoundTargets())
			GlobalAudioPlayer::PlaySFX(_model.ShootSound);
	else if (event == AnimatorEventsConfig::WebYank)
		Yank();
}

void PullEnemiesSkill::Yank()
{
	// Works on a copy, so that the loop below does not depend on the found targets staying the
	// same while damage is dealt.
	const std::vector<Ref<IUnit>> seized(FoundTargets().begin(), FoundTargets().end());
	if (seized.empty())
		return;
	SendDamage(seized, *ConstructFinalDamage(_model.Damage));
	// The pulls are kept in a deque, which leaves those already under way in place in memory when
	// another is added.
	for (const Ref<IUnit>& enemy : seized)
		if (enemy && IsRunning()) // the hit may have ended the skill
			_pulled.emplace_back().Pull(Unit(), *enemy, _model.YankDuration, 0.6f, _model.YankCurve);
}

void PullEnemiesSkill::OnInterrupt()
{
	// Enemies that have vanished since they were found are skipped.
	for (const Ref<IUnit>& seized : FoundTargets())
		if (seized)
			seized->CombatManager().ReactionManager().InterruptAll();
}

void PullEnemiesSkill::FinalizeSkill()
{
	_pulled.clear();
	Unit().Skin().SetElementEnabled(AvatarMeshElement::Tentacles, false);
}

} // namespace rooftop
