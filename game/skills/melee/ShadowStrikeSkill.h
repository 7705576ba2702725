#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorEventName.h"
#include "studio/time/SlowMotion.h"

namespace rooftop {

class ICameraManager;
class UnitSkin;
class IUnitAnimatorFactory;
class SceneObject;
class ShadowFigure;
struct EffectPreset;

// The world slows down, and the unit's shadow flies from one enemy to the next and back. A spirit stays behind each, and at last
// all strike at once. Times are real seconds, which a pause holds.
struct ShadowStrikeSkillModel final : ActiveSkillModel
{
	AnimatorEventName DisableCameraEvent; // sent to the animator when the spirits strike
	int Targets = 0;                      // how many enemies at most
	List<int> StrikeDamageValues = Empty; // one enemy after another; the last value is for all others
	DamageObject StrikeDamage;
	AnimatorTriggerInfo PrepareAnimation;
	AnimatorTriggerInfo ReleaseAnimation;
	std::shared_ptr<const SceneObject> TrailPrefab; // these two are skins with an `IUnitAnimator`
	std::shared_ptr<const SceneObject> SpiritPrefab;
	AnimatorTriggerInfo TrailPose;
	float SpiritSpawnDuration = 0;
	float SpiritDestroyDuration = 0;
	float SpiritSendDamageTimeScale = 0.5f; // the part of its last pose after which a spirit strikes
	std::shared_ptr<const EffectPreset> SpawnSpiritEffect;
	std::shared_ptr<const EffectPreset> DissolveSpiritEffect;

	// After this part of the first step the unit becomes a shadow, and after this part of the last step itself again.
	float SpawnShadowAfter = 0;
	float DissolveShadowAfter = 0;
	std::shared_ptr<const EffectPreset> ShawnShadowEffect;
	std::shared_ptr<const EffectPreset> DissolveShadowEffect;

	// The shadow's speed: this distance in this time.
	float ReleaseSpiritsPreferredDistance = 0;
	float ReleaseSpiritsPreferredDuration = 0;
	Curve ReleaseSpiritAcceleration = Curve::Steady(); // how much of the way to the next one is done
	float SpiritJumpDelay = 0; // how long the shadow stays with each enemy

	List<AnimatorTriggerInfo> SpiritPoses = Empty; // one spirit after another; all others get a random one
	List<AnimatorTriggerInfo> SpiritFinalPoses = Empty;

	// The game's speed during the first and the last step. In between it stays as the first step has left it.
	Curve TimeScaleStart;
	float TimeScaleStartDuration = 0;
	Curve TimeScaleRelease;
	float TimeScaleReleaseDuration = 0;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ShadowStrikeSkillModel)
};

class ShadowStrikeSkill final : public AbstractActiveSkill
{
public:
	ShadowStrikeSkill(IUnit& unit, const ShadowStrikeSkillModel& model, const IConfigProviderService& configs,
		ICameraManager& cameras, IUnitAnimatorFactory& skins);
	~ShadowStrikeSkill() override;

private:
	struct Spirit
	{
		std::shared_ptr<ShadowFigure> Figure;
		Ref<IUnit> Enemy;
	};

	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void OnInterrupt() override;
	void FinalizeSkill() override;

	void FindChain();
	IUnit* FindNext();
	Flow<> BecomeShadow();
	Flow<> FlyThroughChain();
	Flow<> FlyTo(Ref<SceneObject> from, Ref<SceneObject> to);
	void LeaveSpirit(IUnit& enemy, int index);
	Flow<> ReleaseSpirits();
	Flow<> StrikeAndVanish(Spirit spirit, int index);
	void ShowOn(UnitSkin& skin, const std::shared_ptr<const EffectPreset>& effect) const;

	const ShadowStrikeSkillModel& _model;
	ICameraManager& _cameras;
	IUnitAnimatorFactory& _skins;
	std::vector<Ref<IUnit>> _chain;
	std::vector<Spirit> _spirits; // those that haven't struck yet
	std::shared_ptr<ShadowFigure> _trail;
	SlowMotion _slowMotion;
	Flows _strikes{*this}; // the spirits' strikes, which also land when the skill has ended
};

} // namespace rooftop
