/*
 * Drives a StaticUnitAnimator by hand on a turret whose single child is a barrel. One skin goes
 * through a trigger, an unmapped bone, a turn and its death, in that order. Death is checked last
 * because it hides the skin and switches the barrel off.
 */
#include "base/Log.h"
#include "engine/Engine.h"
#include "engine/animation/Animator.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/animator/StaticUnitAnimator.h"
#include "studio/effects/EffectPreset.h"

using namespace rooftop;

TEST(StaticSkinTest, ATurretFallsApart)
{
	Engine engine;
	engine.Services().Bind<EffectsPoolsManger>().Single();
	SceneObject& turret = Scenes::Current().Create("Turret");
	SceneObject& barrel = Scenes::Current().Create("Barrel", &turret);
	barrel.SetPosition({0, 2, 0});
	auto& skin = turret.Add<StaticUnitAnimator>(&engine.Services());
	skin.Animator = turret.Add<Animator>();
	// The barrel is both what death switches off and the Head bone, so the burst must still appear
	// where it stands, at (0, 2, 0).
	skin.DisableOnDeath = {barrel};
	skin.BonesMap = {{HumanBone::Head, barrel}};
	skin.DeathEffect = std::make_shared<EffectPreset>(
		EffectPreset{.Effect = EffectSelector("SuitcaseExplosion"), .Lifetime = 1, .Bone = HumanBone::Head});

	EXPECT_EQ(skin.SetTrigger("Combo", 1), 0);
	const std::vector<LogLine>& logged = Log::Current().KeepLines();
	// LeftHand isn't in BonesMap, so the turret itself is the answer, with one line logged.
	EXPECT_EQ(skin.GetBone(HumanBone::LeftHand), &turret);
	ASSERT_EQ(logged.size(), 1u);
	EXPECT_EQ(logged[0].Message, "Unhandled bone (LeftHand)");

	const Quaternion aside = Quaternion::FromAxis(Vector3::Up, 90);
	turret.SetRotation(aside);
	// A changed reaction state must leave the 90 degree turn alone, while HandleAction sets it
	// back to Identity.
	skin.UnitReactionStateChanged();
	EXPECT_EQ(turret.Rotation(), aside);
	skin.HandleAction();
	EXPECT_EQ(turret.Rotation(), Quaternion::Identity);

	skin.Death(true, 0);
	EXPECT_TRUE(skin.Animator->GetBool(UnitAnimatorUtility::Death));
	EXPECT_FALSE(barrel.IsActive());
	EXPECT_TRUE(skin.Invisible().Value());
	const auto bursts = engine.Services().Resolve<EffectsPoolsManger>()
		.GetPool<EffectPoolableElement>(EffectSelector("SuitcaseExplosion")).GetActiveElements();
	ASSERT_EQ(bursts.size(), 1u);
	EXPECT_EQ(bursts[0]->Object().Position(), Vector3(0, 2, 0));
}
