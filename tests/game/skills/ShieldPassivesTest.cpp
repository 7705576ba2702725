/*
 * Tests passive skills that protect or decorate a unit: a shield that absorbs damage and regrows,
 * a bearer who lends shields to allies nearby, and a glow drawn over a unit's meshes. Skills are
 * added to and removed from a unit's passive list, or come with the spawned enemy, and the effects
 * are read from absorb health, skin materials, link lines and the camera's draw list. Times are
 * chosen just before and just after a change is due.
 */
#include "engine/assets/Assets.h"
#include "engine/cameras/Camera.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/passive/ShieldPassiveSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/SkinMeshes.h"
#include "game/units/UnitSkin.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct ShieldPassivesTest : FightWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 2});

	static float Shield(const IUnit& unit) { return unit.State().AbsorbHealth().Value(); }
	static int Materials(const IUnit& unit) { return unit.Skin().SelectedSkin()->Materials.Count(); }
	// Takes z in the same terms as the spawn places, whose origin lies at -30, so Move(Thug, 2)
	// puts him back where he was spawned.
	static void Move(IUnit& unit, float z) { unit.Body().Transform().SetPosition({0, 0.02f, -30 + z}); }

	// Needs a "Link" object in the scene, so call it only after a first link was made. Lines that
	// are switched off stay there without points, which is why only those with points count.
	int Links() const
	{
		int count = 0;
		for (LineRenderer* line : Scenes::Current().FindObject("Link")->Parent()->FindAllInChildren<LineRenderer>())
			count += !line->Points.empty();
		return count;
	}
};

} // namespace

TEST_F(ShieldPassivesTest, AShieldIsUsedUpAndComesBackAsAWhole)
{
	// Copied so that the small shield and short timer of this test don't change the shared asset.
	auto model = std::make_shared<ShieldModel>(*Assets::Current().Get<ShieldModel>("FieldShield"));
	model->ShieldHealth = 25;
	model->TimerDuration = 2;
	const int bare = Materials(Thug);
	// Stunned before the shield is added, to show that gaining one ends the stun.
	Strike(Hero, Thug, "StunHit");
	EXPECT_TRUE(Has(Thug, UnitAttribute::Stunned));
	IPassiveSkillsManager& passives = Thug.CombatManager().PassiveSkills();
	passives.Add(model);
	EXPECT_FALSE(Has(Thug, UnitAttribute::Stunned)) << "it frees him";
	EXPECT_EQ(Shield(Thug), 25);
	EXPECT_EQ(Materials(Thug), bare + 1);

	const int health = Thug.Health().CurrentHp();
	// Two light hits are swallowed whole and the third gets through to his health. With equal hits
	// of damage d that means 2d is at most 25 and 3d is more.
	Strike(Hero, Thug, "LightHit");
	Strike(Hero, Thug, "LightHit");
	EXPECT_EQ(Thug.Health().CurrentHp(), health);
	Strike(Hero, Thug, "LightHit");
	EXPECT_LT(Thug.Health().CurrentHp(), health);
	EXPECT_EQ(Materials(Thug), bare);
	// The shield returns 2 s after it broke: still nothing at 1.9 s, all 25 at 2.1 s. It doesn't
	// grow back bit by bit.
	Pass(1.9f);
	EXPECT_EQ(Shield(Thug), 0);
	Pass(0.2f);
	EXPECT_EQ(Shield(Thug), 25);
	EXPECT_EQ(Materials(Thug), bare + 1);

	Thug.State().SetAbsorbHealth(0.05f); // hardly anything is still something, until it is taken away
	passives.Remove(*model);
	EXPECT_EQ(Shield(Thug), 0);
	EXPECT_EQ(Materials(Thug), bare);
	// Longer than the timer, so a regrowth that survived the removal would show.
	Pass(2.1f);
	EXPECT_EQ(Shield(Thug), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ShieldPassivesTest, ABearerShieldsWhoIsNearHim)
{
	Move(Hero, -20);
	IUnit& bearer = SpawnEnemy("Shieldman", {0, 0, 0});
	IUnit& other = SpawnEnemy("Thug", {0, 0, 9});
	// Two looks, at 0.8 s and 1.2 s, enclose the moment at which the bearer's shield takes hold.
	// The thug 2 away gets it, the one at 9 doesn't.
	Pass(0.8f);
	EXPECT_EQ(Shield(Thug), 0) << "it takes a moment";
	Pass(0.4f);
	EXPECT_GT(Shield(Thug), 0);
	EXPECT_EQ(Shield(bearer), 0) << "he can't shield himself";
	EXPECT_EQ(Shield(other), 0);
	EXPECT_EQ(Links(), 1);

	IUnit& second = SpawnEnemy("Shieldman", {1, 0, 0});
	const float one = Shield(Thug);
	Pass(1.2f);
	// Shields of two bearers add up, and losing one bearer takes away just his share.
	EXPECT_EQ(Shield(Thug), 2 * one);
	second.Body().Destroy();
	Pass(0.5f);
	EXPECT_EQ(Shield(Thug), one);

	Thug.State().Attributes().TryApply(UnitAttribute::IgnoreShield);
	Pass(0.5f);
	EXPECT_EQ(Shield(Thug), 0);
	EXPECT_EQ(Links(), 0);
	// Once the attribute is gone the shield has to build up again, hence the full 1.2 s. Leaving
	// the range, in contrast, ends it within 0.1 s.
	Thug.State().Attributes().TryRemove(UnitAttribute::IgnoreShield);
	Pass(1.2f);
	EXPECT_EQ(Shield(Thug), one);
	Move(Thug, 20);
	Pass(0.1f);
	EXPECT_EQ(Shield(Thug), 0);

	Move(Thug, 2);
	Pass(1.2f);
	EXPECT_EQ(Shield(Thug), one);
	// Down to one percent of his health, so that a single heavy hit kills him.
	bearer.Health().SetNormalize(0.01f);
	Strike(Hero, bearer, "HeavyHit");
	EXPECT_EQ(Shield(Thug), 0) << "his death ends it";
	Pass(1);
	EXPECT_EQ(Links(), 0);
	EXPECT_FALSE(Scenes::Current().FindObject("RangeSphere"));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ShieldPassivesTest, AGlowIsDrawnOverEveryVisibleMesh)
{
	const SceneObject& skin = *Thug.Skin().Transform();
	auto mesh = std::make_shared<Mesh>();
	// Three parts per mesh. One hood mesh is marked to be skipped and another is inactive, so the
	// glow may add only the 3 draws of the mesh that remains.
	mesh->SubMeshes = {SubMesh(), SubMesh(), SubMesh()};
	for (const SceneObject& part : skin.Children())
		if (auto* renderer = part.Find<SkinnedMeshRenderer>())
			renderer->Mesh = mesh;
	skin.FindChild("HoodLOD1")->Add<SkipMeshForCameraEffect>();
	skin.FindChild("HoodLOD2")->SetActive(false);

	const auto glow = Assets::Current().Get<PassiveSkillModel>("ShieldmanGlow");
	IPassiveSkillsManager& passives = Thug.CombatManager().PassiveSkills();
	const Camera& camera = *Get<ICameraManager>().MainCamera();
	// Runs one frame first, so that the count belongs to the current state of the skills.
	auto drawn = [&] {
		Pass(1.0f / 60);
		return camera.Drawn().size();
	};
	const auto before = drawn();
	passives.Add(glow);
	// Added twice on purpose: it's still drawn once, and a single Remove is enough to end it.
	passives.Add(glow);
	EXPECT_EQ(drawn(), before + 3);
	const Material& material = *camera.Drawn().back().Material;
	// The last draw belongs to the glow. If its visibility isn't set yet, -1 stands in, so that a
	// value that appears later still counts as a rise.
	const float first = material.Floats.Find(ShaderProperty("_EffectVisibility")) ? *material.Floats.Find(ShaderProperty("_EffectVisibility")) : -1;
	Pass(0.3f);
	EXPECT_GT(*material.Floats.Find(ShaderProperty("_EffectVisibility")), first);
	passives.Remove(*glow);
	EXPECT_EQ(drawn(), before);
}
