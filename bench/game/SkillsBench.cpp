/*
 * Measures the skill managers and the search for targets in a small test world, without the
 * started game. The first benchmark piles up its state: an empty frame, then forty skills at rest,
 * then one skill begun and interrupted, then a jump, so its steps can't change places. The second
 * runs two ways of scanning over the same houses and enemies.
 */
#include "base/Context.h"
#include "bench/Bench.h"
#include "bench/engine/BenchWorld.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/ButtonState.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/skills/search/UnitSearcher.h"
#include "game/skills/traversal/JumpSkill.h"
#include "tests/game/skills/SkillWorld.h"

using namespace rooftop;

namespace {

struct CalmModel : PassiveSkillModel
{
	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container&) const override;
};

struct Calm : AbstractPassiveSkill
{
	Calm(IUnit& unit, const CalmModel& model) : AbstractPassiveSkill(unit, model) {}
	// Does nothing, so that what is measured is the cost of keeping and ticking passive skills and
	// not their effects.
	void EnableOnUnit() override {}
};

// Defined only here because make_shared needs the whole of Calm, which in turn takes a CalmModel.
std::shared_ptr<IPassiveSkill> CalmModel::CreateSkill(IUnit& unit, Container&) const
{
	return std::make_shared<Calm>(unit, *this);
}

} // namespace

BENCH(Skills)
{
	Context fresh;
	SkillWorld world;
	FrameLoop& frame = FrameLoop::Current();
	// The passive skills are ticked by hand after the frame, with the same step of a sixtieth of a
	// second.
	auto runFrame = [&] {
		frame.RunFrame(1.0f / 60);
		world.Passives().Tick(1.0f / 60);
	};
	world.Passives().Initialize();
	Measure("an empty frame", runFrame);
	for (int i = 0; i < 20; ++i)
	{
		world.Teach(world.NewSkill(std::to_string(i)));
		auto passive = std::make_shared<CalmModel>();
		passive->Key = std::to_string(i);
		world.Passives().Add(passive);
	}
	Measure("a frame of a hero with twenty active and twenty passive skills at rest", runFrame);

	// Found before the jump is taught, so this is one of the twenty plain skills.
	IActiveSkill& last = *world.Skills().AllSkills().back();
	Measure("begin a skill and interrupt it", [&] {
		last.Use(ButtonState::None, {});
		last.Interrupt();
		// Emptied each time, or it could grow with every repetition and slow the later ones.
		world.Told.clear();
	});

	auto jump = std::make_shared<JumpSkillModel>();
	jump->Key = "Jump";
	jump->EnableInputControls = true;
	// So long that the rise doesn't end while the frames are measured.
	jump->IncreaseVelocityDuration = 1e9f;
	IActiveSkill& jumping = world.Teach(jump);
	jumping.Use(ButtonState::None, {});
	Measure("a frame of the same hero while he jumps", runFrame);
}

BENCH(UnitSearch)
{
	Context fresh;
	SkillWorld world;
	// The houses get the layer that ObstaclesLayers names below, so that the search has to reckon
	// with them.
	for (const Thing& house : MakeCity(2000))
		Add(house).Object().SetLayer(Layers::Current().Find("Environment"));
	// Six columns from x = -3 to 2, with z growing from 2 to 2 + 29 / 3, about 11.7. All thus lie
	// within the distance of 20 that both searches allow.
	for (int i = 0; i < 30; ++i)
		world.AddEnemy({static_cast<float>(i % 6) - 3, 0, 2 + static_cast<float>(i) / 3});

	const TargetsSearchConfig ranking{1, {{0, 0, 3, 3}, {1, 3, 3, 3}}};
	SearchUnitConfig search;
	search.ScanMethod = VolumeScanMethod::Angle;
	search.AngleScanVolumeConfig = {{0, 20}, 180, 180};
	search.ObstaclesLayers = Layers::Current().Mask({"Environment"});
	UnitSearcher byAngles(world.Hero(), search, ranking);
	Measure("search among 30 targets by angles", [&] { Keep(byAngles.GetUnits().size()); });

	// Changed only after the first search has been measured, since byAngles was made from this
	// same config. The obstacles stay as they were.
	search.ScanMethod = VolumeScanMethod::Mesh;
	search.MeshScanVolumeConfig = {.AvailableDistance = {0, 20}, .CloseEllipse = {5, 5}, .FarEllipse = {10, 10}};
	UnitSearcher byMesh(world.Hero(), search, ranking);
	Measure("the same in a mesh", [&] { Keep(byMesh.GetUnits().size()); });
}
