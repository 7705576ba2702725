/*
 * Puts a hero and a thug 1.5 apart and checks how the thug's reaction manager runs what hits set
 * off in him: in sequence, replaced, interrupted, failing, in the air and while he is destroyed.
 * Reactions reach the manager through Start, through Begin of a single kind, or inside a hit given
 * with Strike. Time then passes through Watch or Pass, and the names of the running kinds and the
 * unit's attributes are compared. Some tests compare StateOf before and after, and several read
 * Complaints to catch errors that don't reach the test itself.
 */
#include "base/container/Container.h"
#include "engine/assets/Assets.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/WeaponPreset.h"
#include "game/combat/reactions/UnitReactionsUtility.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/AvatarElementContainer.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitSkin.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// Fails at the moment its skill is asked for, so the error arises while a reaction is starting and
// not while the test builds its data.
struct BrokenSkill final : ActiveSkillModel
{
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit&, Container&) const override { throw Exception("No idea"); }
};

// Manager is taken from Thug, so it has to stay declared below him: members are initialised in the
// order of their declaration.
struct ReactionsTest : FightWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 1.5f});
	IUnitReactionManager& Manager = Thug.CombatManager().ReactionManager();

	// Waiting is lent to the unit for the length of the reaction, so a test can tell from his
	// attributes whether it has begun and whether its end took the attribute back.
	static Owned<UnitReactionData> Wait(float seconds)
	{
		auto wait = Make<WaitForSecondsReactionData>();
		wait->Duration = seconds;
		wait->TemporaryAttributes.Add(UnitAttribute::Waiting);
		return wait;
	}

	static Owned<UnitReactionData> Stun(float seconds)
	{
		auto stun = Make<StunnReactionData>();
		stun->RecoveryDuration = seconds;
		return stun;
	}

	// Converts the different kinds to their common type in an array, whose order is the order of
	// the sequence. An array can't be empty, so at least one reaction must be given.
	template<class... Reactions>
	void Start(Reactions... reactions)
	{
		Owned<UnitReactionData> sequence[] = {std::move(reactions)...};
		Manager.TryStart(sequence);
	}

	// Not what changes the unit for good, or needs a skill or a weapon.
	static bool LastsOnItsOwn(const ReactionType& type)
	{
		// Two kinds are left out by their exact names and the rest by the word "Skill" in them, so
		// a new kind takes part in the tests that go through all kinds unless its name is excluded
		// here.
		const std::string_view name = type.Data->Name;
		return name != "SetGravityReactionData" && name != "DropWeaponReactionData"
			&& name.find("Skill") == std::string_view::npos;
	}

	// What reactions may change and must take back.
	static std::string StateOf(const IUnit& unit)
	{
		std::string state = unit.Body().Gravity() ? "gravity" : "";
		state += " layer " + std::to_string(static_cast<int>(unit.Body().Transform().Layer()));
		std::vector<std::string_view> attributes;
		for (UnitAttribute attribute : unit.State().Attributes().Attributes())
			attributes.push_back(attribute.View());
		// The states are compared as text. Without sorting, an attribute that was taken away and
		// given back could change the order and look like a difference.
		std::ranges::sort(attributes);
		for (std::string_view attribute : attributes)
			state += " " + std::string(attribute);
		return state;
	}
};

} // namespace

TEST_F(ReactionsTest, ComeOneAfterAnother)
{
	auto gravity = Make<SetGravityReactionData>();
	gravity->Gravity = false;
	Start(std::move(gravity), Wait(0.5f), Stun(0.5f));
	EXPECT_FALSE(Thug.Body().Gravity()) << "what takes no time is done at once";
	EXPECT_EQ(Reactions(Thug), "WaitForSeconds");
	EXPECT_TRUE(Has(Thug, UnitAttribute::Waiting));
	// Two seconds outlast 0.5 + 0.5, so the last entry is the empty one of a unit that has nothing
	// left to do.
	EXPECT_THAT(Watch(Thug, 2), ElementsAre("WaitForSeconds", "Stunn", ""));
	EXPECT_FALSE(Has(Thug, UnitAttribute::Waiting));
	EXPECT_FALSE(Has(Thug, UnitAttribute::Stunned));
}

TEST_F(ReactionsTest, ANewSequenceTakesThePlaceOfWhatWaits)
{
	// The stun is of another kind than the wait that runs, so both run together. It ends after 0.5
	// seconds and the wait after 1, which is why the names shrink in that order.
	Start(Wait(1), Wait(1));
	Start(Stun(0.5f));
	EXPECT_EQ(Reactions(Thug), "WaitForSeconds, Stunn") << "what runs goes on beside it";
	EXPECT_THAT(Watch(Thug, 3), ElementsAre("WaitForSeconds, Stunn", "WaitForSeconds", ""));

	// Here the second sequence opens with the kind that is already running. Beginning it anew
	// clears what waits, its own stun included, so "Stunn" appears from neither sequence.
	Start(Wait(1), Stun(1));
	Start(Wait(0.5f), Stun(1));
	EXPECT_THAT(Watch(Thug, 3), ElementsAre("WaitForSeconds", "")) << "one that begins anew ends all that waits";

	// Had the waiting stun outlived the interruption, it would show up within these two seconds.
	Start(Wait(1), Stun(1));
	Manager.InterruptAll();
	EXPECT_THAT(Watch(Thug, 2), ElementsAre(""));
	EXPECT_FALSE(Has(Thug, UnitAttribute::Waiting));
}

TEST_F(ReactionsTest, AHitMayNameASkillThatItsTargetUses)
{
	// The hit carries an ActiveSkill reaction, which makes the thug himself run the hero's skill.
	// It is therefore looked for in the thug's own skill manager, and the reaction is over when
	// the skill is.
	Strike(Hero, Thug, "DashHit");
	EXPECT_EQ(Reactions(Thug), "ActiveSkill");
	EXPECT_EQ(Thug.CombatManager().ActiveSkills().RunningSkill()->Key(), "KorvexDash");
	EXPECT_THAT(Watch(Thug, 1), ElementsAre("ActiveSkill", ""));
}

TEST_F(ReactionsTest, AWebFadesWhileHeBreaksFree)
{
	const auto opacity = [&] {
		const AvatarElementContainer* web = Thug.Skin().GetElementContainer(AvatarMeshElement::Web);
		return web->Elements[0]->OwnMaterial().Floats[ShaderProperty("_Opacity")];
	};
	Strike(Hero, Thug, "WebHit");
	EXPECT_EQ(opacity(), 1);
	std::vector<float> seen;
	// At most 300 frames of 1/60, or 5 seconds, so a stun without an end fails the test and
	// doesn't hang it.
	for (int frame = 0; frame < 300 && Has(Thug, UnitAttribute::Stunned); ++frame)
	{
		Pass(1.0f / 60);
		// Frames without a change are skipped, the first being compared with the full opacity of
		// 1. More than ten falling values then mean a gradual fade and not a sudden jump.
		if (opacity() != (seen.empty() ? 1 : seen.back()))
			seen.push_back(opacity());
	}
	ASSERT_GT(seen.size(), 10u);
	EXPECT_TRUE(std::ranges::is_sorted(seen, std::greater()));
	EXPECT_LT(seen.back(), 0.1f);
}

TEST_F(ReactionsTest, WhoDropsAllLetsGoWithBothHandsAtOnce)
{
	std::size_t dropped = 0;
	// The counter is declared before the subscription and so outlives it, as the handler writes to
	// it.
	const Subscription fall = Thug.Weapons().Dropped().Subscribe([&] { ++dropped; });
	// Three bats for two hands: two fall within Start, the third in the time that follows.
	for (int i = 0; i < 3; ++i)
		Thug.Weapons().EquipWeapon(Assets::Current().Get<WeaponPreset>("Bat"));
	auto all = Make<DropWeaponReactionData>();
	all->DropAll = true;
	Start(std::move(all));
	EXPECT_EQ(dropped, 2u);
	Pass(0.1f);
	EXPECT_EQ(dropped, 3u);
	EXPECT_EQ(Reactions(Thug), "");
}

TEST_F(ReactionsTest, OneThatFailsEnds)
{
	auto broken = Make<ActiveSkillReactionData>();
	broken->Skill = std::make_shared<BrokenSkill>();
	// The stun behind the broken reaction must not start either: the whole sequence ends, and the
	// exception turns into one complaint and doesn't leave Start.
	Start(std::move(broken), Stun(1));
	EXPECT_EQ(Reactions(Thug), "");
	EXPECT_THAT(Complaints(), ElementsAre(HasSubstr("No idea")));
}

TEST_F(ReactionsTest, BringDownWhoIsInTheAir)
{
	// Height and state are noted after this hit has worn off. Taken in the middle of it, they
	// would be a wrong measure for the landings below.
	Pass(0.5f);
	Strike(Hero, Thug, "LightHit");
	Pass(1);
	const Vector3 road = Thug.Body().Position();
	const std::string before = StateOf(Thug);
	auto tween = Make<TweenFallDownReactionData>();
	tween->FallDuration = 0.5f;
	auto landing = Make<TweenedLandReactionData>();
	landing->FallAnimation = {"Fall", 0};

	struct Case
	{
		Owned<UnitReactionData> Data;
		std::vector<std::string> Story;
	};
	// The first two kinds go on to GroundHit and StandUp by themselves, while the tweened ones end
	// on their own. The data is moved out of each case, so the loop needs them changeable.
	Case cases[] = {
		{Make<FallDownReactionData>(), {"FallDown", "GroundHit", "StandUp", ""}},
		{Make<GravityLandReactionData>(), {"GravityLand", "GroundHit", "StandUp", ""}},
		{std::move(landing), {"TweenedLand", ""}},
		{std::move(tween), {"TweenFallDown", ""}},
	};
	for (Case& one : cases)
	{
		Thug.Body().ForceMoveTo(road + Vector3(0, 3, 0));
		// Lifted by 3 and marked by hand, as if a hit had thrown him up. The landing has to take
		// InAir away again, or StateOf won't match what it was on the road.
		Thug.State().Attributes().TryApply(UnitAttribute::InAir);
		// Read before the data is moved into TryStart, since the messages below still need the
		// name.
		const std::string_view name = KindName(*one.Data);
		Manager.TryStart(std::move(one.Data));
		EXPECT_EQ(Watch(Thug, 5), one.Story) << name;
		EXPECT_NEAR(Thug.Body().Position().y, road.y, 0.1f) << name;
		EXPECT_EQ(StateOf(Thug), before) << name;
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ReactionsTest, LeaveNoTraceWhenTheyAreInterrupted)
{
	Pass(0.5f);
	Strike(Hero, Thug, "LightHit"); // some ask for the last one
	Manager.InterruptAll();
	// Noted once for all kinds, so a trace that one of them leaves makes the following ones fail
	// too. The first failure names the culprit.
	const std::string before = StateOf(Thug);
	for (const ReactionType& type : UnitReactionsUtility::ReactionTypes())
	{
		if (!LastsOnItsOwn(type))
			continue;
		// Interrupts each kind straight after its beginning, shortly after it and well into it, as
		// each of these moments may leave something else to take back.
		for (const float time : {0.0f, 0.05f, 0.3f})
		{
			const auto data = Game.Engine.Services().Create<UnitReactionData>(*type.Data);
			// Begins the one kind directly, without a sequence, on fresh data created from its
			// type.
			Manager.GetReaction(*type.Data).Begin(data);
			Pass(time);
			Manager.InterruptAll();
			Pass(4); // he may have to come down and stand up
			EXPECT_EQ(StateOf(Thug), before) << type.Data->Name << " after " << time;
		}
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ReactionsTest, UnitsMayVanishInTheMiddle)
{
	for (const ReactionType& type : UnitReactionsUtility::ReactionTypes())
	{
		if (!LastsOnItsOwn(type))
			continue;
		// Each round needs a unit of its own because its end destroys him. He stands at 5, clear
		// of the thug at 1.5.
		IUnit& other = SpawnEnemy("Thug", {0, 0, 5});
		Strike(Hero, other, "LightHit");
		other.CombatManager().ReactionManager().GetReaction(*type.Data).Begin(
			Game.Engine.Services().Create<UnitReactionData>(*type.Data));
		Pass(0.1f);
		other.Body().Destroy();
		// Gives whatever the reaction had still planned the time to run without its unit.
		// Complaints are read inside the loop, so that the message can name the kind.
		Pass(0.5f);
		EXPECT_THAT(Complaints(), IsEmpty()) << type.Data->Name;
	}
}
