/*
 * Runs the same three tests for every hero named at the end. The longest one lists the moves that
 * a button can start, then plays through a table of fights, pressing the buttons of what is left
 * in several ways; a move is struck off when its status turns to Running, and the list must end
 * empty. The others compare the ultimate's button with his energy and put on his suits one after
 * another.
 */
#include "base/ids/UnitId.h"
#include "engine/assets/Assets.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/skills/throws/ThrownThings.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/config/skins/CharacterSkinSetConfig.h"
#include "metagame/rules/cheats/ICheatService.h"
#include "studio/config/IConfigProviderService.h"
#include "tests/play/GrownHero.h"
#include "ui/battle/input/SkillInputView.h"

#include <set>

using namespace rooftop;
using testing::IsEmpty;

// Heroes who have all that they can ever have. Nothing of it takes the place of anything else: in some fight the player still
// uses each move by its button, and each suit can be worn.

namespace {

// One arrangement of enemies, all of the same kind, with at most one special circumstance. Foes
// needs at least one place, because Prepare looks up the first of them whatever the circumstance
// is.
struct Fight
{
	std::vector<Vector3> Foes; // from the hero
	std::string_view Kind = "Thug";
	enum class Matter { None, AreStunned, HaveLostTheirWeapons, StandByBarrels, ComeWhenHeIsTired } Matter = Matter::None;
};

const Fight Fights[] = {
	{{{0, 0, 1.5f}}},
	{{{0, 0, 9}}},
	{{{0, 0, 2}, {2, 0, 0}, {-2, 0, 0}, {0, 0, -2}}},
	{{{0, 0, 5}, {1, 0, 7}}},
	{{{0, 0, 4}, {3, 0, 6}}, "ThugBat"},
	{{{0, 0, 0.8f}}, "ThugBat", Fight::Matter::HaveLostTheirWeapons},
	{{{0, 0, 4}}, "Thug", Fight::Matter::AreStunned},
	{{{0, 0, 4}}, "Thug", Fight::Matter::StandByBarrels},
	{{{0, 0, 1.5f}}, "Thug", Fight::Matter::ComeWhenHeIsTired},
};

// What needs a town, its water or its borders; `WebTravelTest` has the webs.
const std::set<std::string_view> NeedTown = {
	"KorvexWebSwing", "KorvexSwingOff", "KorvexWebZip", "KorvexWebZipInAir", "LeaveWater", "LeaveDistrict"};

struct EverythingBoughtTest : GrownHero, testing::WithParamInterface<const char*>
{
	EverythingBoughtTest() : GrownHero(GetParam()) {}

	// All that buttons start: his own moves, the bought ones, and those of his gadgets.
	void ListMoves()
	{
		const UnitPreset& hero = Hero().Stats().Preset();
		// Moves without a trigger and those that need the town are left out. A key that turns up
		// again at another level changes nothing, since inserting into a map keeps the first entry
		// and so the first family.
		auto add = [this](const auto& skills) {
			for (const auto& skill : skills)
				if (skill->UseTrigger() != ButtonState::None && !NeedTown.contains(skill->Key))
					_unused.insert({skill->Key, skill->SkillFamily});
		};
		add(hero.Skills.ActiveSkills);
		for (const DecodedSkill& sold : Get<IConfigProviderService>().Need<UnitsSkillsDictionary>().GetDecoder(hero).Decoder->DecodedSkills)
			for (const SkillsStorage& level : sold.SkillLevels)
				add(level.ActiveSkills);
		// Only the skills he has at this moment are watched, so gadgets have to be on before this
		// is called. A move that is listed but not watched could never leave the list.
		for (const auto& skill : Hero().CombatManager().ActiveSkills().AllSkills())
			_uses.push_back(skill->OnSetStatus().Subscribe([this, key = std::string(skill->Key())](SkillStatus status) {
				// Pressing is not enough: a move that the game refuses to start stays on the list
				// and is tried again in the next way or fight.
				if (status == SkillStatus::Running)
					_unused.erase(key);
			}));
	}

	// Until nothing is left that he hasn't used.
	void TryEverythingIn(const Fight& fight)
	{
		// Each button is tapped six times, then held once for 45, then tapped six times after a
		// jump and again after an evasion. The set of buttons is made anew for each way but not
		// within one, so moves that get used meanwhile don't disturb the loop.
		struct Way { std::string_view First; bool IsHeld; };
		for (const Way& way : {Way{"", false}, {"", true}, {"Jump", false}, {"Evade", false}})
			for (const std::string& button : ButtonsOfUnused())
			{
				Begin(fight);
				if (!way.First.empty())
					PressFamily(way.First, 3, 12);
				for (int tap = 0; tap < (way.IsHeld ? 1 : 6); ++tap)
					PressFamily(button, way.IsHeld ? 45 : 3, 10);
				Frames(45);
				if (fight.Matter != Fight::Matter::StandByBarrels)
					continue;
				Frames(240); // the first way to use them takes longer to recover
				PressFamily(button, way.IsHeld ? 45 : 3, 60);
			}
	}

	std::vector<std::string> Unused() const
	{
		std::vector<std::string> keys;
		for (const auto& [key, family] : _unused)
			keys.push_back(key);
		return keys;
	}

	const std::string Id = GetParam();
	const std::shared_ptr<const GameConfig> Config = Assets::Current().Get<GameConfig>("config");

private:
	void Begin(const Fight& fight)
	{
		// The list is emptied before anything is destroyed, so the foes added below start again at
		// index 0. Things that did not outlive the last fight are skipped.
		for (const Ref<SceneObject>& thing : std::exchange(_things, {}))
			if (thing)
				thing->Destroy();
		Hero().CombatManager().InterruptAll();
		for (const auto& skill : Hero().CombatManager().ActiveSkills().AllSkills())
			skill->Reset();
		Hero().Body().SetVelocity({});
		Hero().Body().Transform().Place({0, 0.02f, -30}, Quaternion::Identity);
		Hero().State().InitHealthLimit(100'000);
		Hero().State().SetSkillEnergy(fight.Matter == Fight::Matter::ComeWhenHeIsTired ? 0 : 100);
		Get<ICameraManager>().PlayerCamera()->SetAxisRotations({0, 0.5f});
		for (const Vector3& place : fight.Foes)
		{
			IUnit& foe = SpawnEnemy(fight.Kind, place);
			foe.State().InitHealthLimit(10'000);
			_things.emplace_back(foe.Body().Transform());
		}
		Frames(20);
		Prepare(fight.Matter);
	}

	// The word enum is needed here: in Fight the member Matter hides the type of the same name,
	// and Fight::Matter alone would mean the member.
	void Prepare(enum Fight::Matter matter)
	{
		// Begin has just filled the list with the foes, so the first thing is the first foe.
		IUnit& foe = *_things[0]->Find<IUnit>();
		if (matter == Fight::Matter::AreStunned)
			Stun(foe, {.ParameterName = "Stunn"}, 5);
		if (matter == Fight::Matter::HaveLostTheirWeapons)
		{
			// The weapon has to be dropped before its owner is destroyed. What is left is a fight
			// with the weapon on the ground and nobody holding it.
			foe.Weapons().DropCurrentWeapon(false, {0, 0, -0.5f}, true);
			foe.Body().Destroy();
			Frames(30);
		}
		// He stands at z -30, so the barrels are three ahead of him and one and a half to either
		// side, nearer than the foe at four. They join the list so that the next Begin clears them
		// away.
		if (matter == Fight::Matter::StandByBarrels)
			for (const float side : {-1.5f, 1.5f})
				_things.emplace_back(AddBarrel({side, 0.6f, -27}));
	}

	// What follows another move has no button of its own.
	std::set<std::string> ButtonsOfUnused() const
	{
		// Moves of one family share a button, and the set keeps it once. A family whose button
		// isn't found is tried with "Skill" instead.
		std::set<std::string> buttons;
		for (const auto& [key, family] : _unused)
			buttons.insert(FindButton(family) ? family : "Skill");
		return buttons;
	}

	std::map<std::string, std::string> _unused; // and their families
	std::vector<Subscription> _uses;
	std::vector<Ref<SceneObject>> _things;
};

} // namespace

TEST_P(EverythingBoughtTest, LeavesEachMoveItsPlace)
{
	// The order matters: the list can only watch skills that the gadgets have already brought.
	PutOnGadgets();
	ReturnToTheFight();
	ListMoves();
	for (const Fight& fight : Fights)
		TryEverythingIn(fight);
	EXPECT_THAT(Unused(), IsEmpty());
	EXPECT_THAT(Errors(), IsEmpty());
}

TEST_P(EverythingBoughtTest, LightsTheUltimateWhenThereIsEnergyForIt)
{
	ReturnToTheFight();
	// The second zero shows that the light also goes out again, not just that it starts dark.
	for (const int energy : {0, 100, 0})
	{
		Hero().State().SetSkillEnergy(energy);
		Frames(5);
		EXPECT_EQ(FindButton("Ultimate")->ViewModel()->IsActive.Value(), energy == 100);
	}
}

TEST_P(EverythingBoughtTest, HangsAllSuitsInTheWardrobe)
{
	Game.Get<ICheatService>()->UnlockAllCharacterSkins();
	Tap("Skins");
	for (const CharacterSkinSetConfig& wardrobe : Records(Config->CharactersSkinSet))
		if (wardrobe.CharacterId == CharacterId(Id))
			for (const CharacterSkinConfig& suit : Records(wardrobe.CharacterSkinConfigs))
			{
				SCOPED_TRACE(suit.Id.View());
				TapPicture(suit.IconId.View());
				ReturnToTheFight();
				EXPECT_EQ(Hero().Skin().CharacterSkinId(), suit.Id);
				// The way back to the wardrobe, because the next turn of the loop expects to find
				// the suits' pictures on the screen.
				Tap("SkillsBtn");
				TapPicture("Icon_" + Id);
				Tap("Skins");
			}
	EXPECT_THAT(Errors(), IsEmpty());
}

INSTANTIATE_TEST_SUITE_P(Heroes, EverythingBoughtTest,
	testing::Values("Korvex", "Varu", "VuvaVor", "Zuveruzo", "Vurever", "Zovozizad", "Ruved"),
	[](const auto& info) { return std::string(info.param); });
