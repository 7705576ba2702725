/*
 * Describes the fields of several skill models, and works out a combo's total damage, its
 * finishing attack and whether it has enough attacks.
 */
#include "base/AssertUtils.h"
#include "game/skills/models/ComboModel.h"
#include "game/skills/models/DashConfig.h"
#include "game/skills/models/JumpData.h"
#include "game/skills/models/UnitEffectSpawnAnchor.h"
#include "game/skills/models/WebZipConfig.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(ComboModel, OptimalUsageDistance, Attacks, UseSingleAnimation, SingleAnimation, FinalAttackBlockerAttributes)
DESCRIBE(DashConfig, PlayPrepare, PrepareAnimation, JumpAnimation, JumpCurve, DashDuration, JumpToTargetOffset,
	JumpToTargetOffsetVector, PlayDamageAnimation, DamageAnimation, Damage)
DESCRIBE(JumpData, JumpPrepareTrigger, JumpTrigger, JumpDamageTrigger, DamageAnimationTimeScale, StrikeDamage,
	JumpAceleration, JumpCurve, JumpHeight, JumpMaxHeightFunction)
DESCRIBE(UnitEffectSpawnAnchor, UseWeapon, Bone)
DESCRIBE(WebZipConfig, HasShootAnimation, WebShootAniamtion, JumpAniamtion, FlyAniamtion, FlyStyle, FlyStyleId,
	AccelerationPattern, AccelerationDuration, FlySpeed, LandingPattern, LandTimeScale, CompleteFlyDistance, WebData)

float ComboModel::Damage() const
{
	float damage = 0;
	for (const DamageObject& attack : Attacks)
		damage += attack.Damage;
	return damage;
}

// With four attacks of which only index 2 knocks down, 0 gives 2, as index 1 is passed over. 2
// gives 3, where the search stops without a look at the attribute.
int ComboModel::FinalAttackAfter(int attack) const
{
	const int last = Attacks.Count() - 1;
	int next = attack + 1;
	while (next < last && !Attacks[next].Has(DamageAttribute::KnockDown))
		++next;
	// After the last attack `next` is one too far: with four attacks, 3 leads to 4, which is cut
	// back to 3. An empty list gives -1, which is no index.
	return std::min(next, last);
}

void ComboModel::CheckHasAttacks(int count) const
{
	AssertUtils::GreaterOrEqual(Attacks.Count(), "Combo.Attacks", count, "the attacks that this skill has");
}

} // namespace rooftop
