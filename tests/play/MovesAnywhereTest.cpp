/*
 * Presses buttons for one hero at a time and gathers whatever goes wrong as rows of a table. For a
 * cell, Try() lets Begin() set the scene, touches the button, waits until the hero is done, then
 * steers and jumps with him. The frames it waits go through WatchFrames(), where WatchFall() and
 * WatchRest() look at his height and at what he can do. Faults land in the set _wrong, so one that
 * lasts many frames is still told once. The cells of a hero share one fixture, so Begin() has to
 * undo what the cell before left behind.
 */
#include "base/text/Format.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/gadgets/ISummonsManager.h"
#include "game/skills/gadgets/StunTurret.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSettings.h"
#include "tests/play/GrownHero.h"
#include "ui/battle/input/SkillInputView.h"

#include <cmath>
#include <set>

using namespace rooftop;
using testing::IsEmpty;

// Each hero, with all that he can buy, presses each of his buttons wherever players do, tapped and held. Whatever move that is:
// soon he answers to stick and jump again, he neither hangs in the air nor falls faster than things fall, and his energy is only
// gone if something happened. What fails is a table of such cells.

namespace {

// A step on the way into a situation. Without a button Held is not read, and Frames alone says how
// long he waits.
struct Pressed
{
	std::string_view Button; // without one he only waits
	int Held;                // frames
	int Frames;              // until the next one
};

// FreeFromThenOn steers while he gets there and until the button is lifted. Held steers on while
// he is busy, until SteerAndJump() takes the stick over.
enum class Stick { Free, FreeFromThenOn, Held }; // ahead

// The defaults give an empty street, a look forward and a free stick, so an entry names just what
// differs. SuitsAllMoves belongs where foes are near enough for any lit button; set elsewhere, it
// would report "nothing starts" for moves that rightly find nobody.
struct Situation
{
	std::string_view Name;
	std::vector<Vector3> Foes = {};
	Vector3 Place{0, 0.02f, -30}; // in the street
	Vector3 Way = Vector3::Forward;
	std::vector<Pressed> Before = {};
	std::vector<Vector3> Barrels = {};
	enum Stick Stick = Stick::Free;
	bool SuitsAllMoves = false; // each lit button starts something
};

// The constructor puts the car 0.77 lower, at 0.75. Its collider is 1.5 high, so the roof is at
// 1.5 and he starts 0.02 above it, as he does in the street.
constexpr Vector3 CarRoof{0, 1.52f, -30};
constexpr Vector3 AtHotel{-6.8f, 0.17f, 18}; // its wall is 18 m high
constexpr Vector3 AtEdge{8.4f, 5.02f, -28}, BeforeEdge{10, 5.02f, -28}; // of a roof

const Situation Situations[] = {
	{.Name = "alone"},
	{.Name = "before one", .Foes = {{0, 0, -26}}},
	{.Name = "before two in a row", .Foes = {{0, 0, -27}, {0, 0, -24}}, .SuitsAllMoves = true},
	{.Name = "among four", .Foes = {{0, 0, -28}, {2, 0, -30}, {-2, 0, -30}, {0, 0, -32}}, .SuitsAllMoves = true},
	{.Name = "running at two", .Foes = {{0, 0, -20}, {1, 0, -18}}, .Before = {{"", 0, 20}}, .Stick = Stick::Held},
	{.Name = "in mid-blow", .Foes = {{0, 0, -28}, {1, 0, -26}}, .Before = {{"Attack", 3, 6}}, .SuitsAllMoves = true},
	{.Name = "behind barrels", .Foes = {{0, 0, -24}}, .Barrels = {{-1.5f, 0.46f, -27}, {1.5f, 0.46f, -27}}},
	{.Name = "in a jump", .Foes = {{-1.5f, 0, -27}, {1.5f, 0, -25}}, .Before = {{"Jump", 3, 12}}},
	{.Name = "in a jump, alone", .Before = {{"Jump", 3, 12}}},
	{.Name = "high up", .Foes = {{-1.5f, 0, -27}, {1.5f, 0, -25}}, .Before = {{"Jump", 45, 3}, {"Dash", 3, 25}}},
	{.Name = "in a fall", .Foes = {{-1.5f, 0, -27}, {1.5f, 0, -25}}, .Place = {0, 12, -30}, .Before = {{"", 0, 20}}},
	{.Name = "just above the ground", .Foes = {{-1.5f, 0, -27}, {1.5f, 0, -25}}, .Place = {0, 0.7f, -30}},
	{.Name = "on a wall", .Foes = {{-4, 0, 18}, {-3, 0, 16}}, .Place = AtHotel, .Way = {-1, 0, 0}, .Before = {{"Jump", 3, 30}},
		.Stick = Stick::FreeFromThenOn},
	{.Name = "on a car", .Foes = {{0, 0, -26}, {1, 0, -25}}, .Place = CarRoof},
	{.Name = "at a roof's edge", .Foes = {{3, 0, -28}, {1, 0, -27}}, .Place = AtEdge, .Way = {-1, 0, 0}},
	{.Name = "running off a roof", .Foes = {{2, 0, -30}, {0, 0, -26}}, .Place = BeforeEdge, .Way = {-1, 0, 0},
		.Before = {{"", 0, 28}}, .Stick = Stick::Held},
};

// They fly ahead also without anybody there: at a car, or for joy.
const std::set<std::string_view> Shots = {"VureverLaser", "VureverRockets", "VureverRocketRain", "ZovozizadPistols"};

// What these do needs a thing in the street, at least when they are held.
const std::set<std::string_view> ButtonsForThings = {"WebZip", "Interaction", "StunTurret"};

struct MovesAnywhereTest : GrownHero, testing::WithParamInterface<const char*>
{
	// The subscriptions last as long as the fixture, so _started also hears the skills that run
	// while Begin() gets him ready. That is why Begin() clears it last.
	MovesAnywhereTest() : GrownHero(GetParam())
	{
		PutOnGadgets();
		ReturnToTheFight();
		_car.SetPosition(CarRoof - Vector3{0, 0.77f, 0});
		_car.SetLayer(Layers::Current().Find(LayerName::Car));
		_car.Add<BoxCollider>().Size = Vector3{1.8f, 1.5f, 4.4f};
		for (const auto& skill : Skills())
			_starts.push_back(skill->OnSetStatus().Subscribe([this, key = skill->Key()](SkillStatus status) {
				if (status == SkillStatus::Running)
					_started.insert(key);
			}));
	}

	// The test asks for this list before the situation begins, so a button on it may be gone when
	// Try() looks for it. Try() then finds nothing wrong.
	static std::vector<std::string> Buttons()
	{
		std::vector<std::string> families;
		for (const SkillInputView* view : Scenes::Current().Find<Canvas>()->Object().FindAllInChildren<SkillInputView>())
			if (view->Object().IsActiveInHierarchy() && view->ViewModel())
				families.push_back(view->ViewModel()->SkillFamily.Value());
		return families;
	}

	// Tells what went wrong.
	std::set<std::string> Try(const Situation& situation, std::string_view button, bool isHeld)
	{
		Begin(situation);
		const SkillInputView* view = FindButton(button);
		if (!view)
			return {};
		// A tap during a blow of the same family may just carry that blow on, so no new start is
		// asked of it. A held press gets no such pardon.
		const IActiveSkill* running = Hero().CombatManager().ActiveSkills().RunningSkill();
		const bool isNextBlow = running && running->Family() == button && !isHeld;
		// Has to be settled before the touch, since the press itself may change what is lit,
		// enabled or running.
		const bool hasToStart = situation.SuitsAllMoves && view->ViewModel()->IsActive.Value() && !isNextBlow
			&& !ButtonsForThings.contains(button) && CanStart(button, isHeld);
		const int energy = Hero().State().SkillEnergy().Value(), health = HealthOfFoes(), buffs = CountBuffs();
		// Finger 1, because Steer() uses finger 0 and both may be down at once.
		Input::Current().Touch(1, CentreOf(view->Object()));
		WatchFrames(isHeld ? 40 : 3);
		Input::Current().Lift(1);
		if (situation.Stick != Stick::Held)
			Steer({});
		// Some skills start on a tap, which is known when the finger lifts. These two frames give
		// them time before _started is read.
		WatchFrames(2);
		if (hasToStart && _started.empty())
			_wrong.insert("nothing starts");

		// Waiting ends at 300 frames, so a hero who never gets done can't stop the run, but from
		// 201 on, about 3.4 seconds, it is already a fault.
		constexpr int Soon = 200, AtLast = 300;
		int frames = 0;
		for (; frames < AtLast && IsBusy(); ++frames)
			WatchFrames(1);
		if (frames > Soon)
			_wrong.insert("he is busy for too long");
		// A copy, because SteerAndJump() clears _started to wait for the jump.
		const std::set<std::string_view> moves = _started;
		SteerAndJump();
		// Compared after the steering and the jump, so that a blow which lands late still counts.
		// A foe who lost health or one more active buff is enough to justify the price, and moves
		// among Shots are excused.
		const bool isPaid = Hero().State().SkillEnergy().Value() < energy
			&& std::ranges::none_of(moves, [](std::string_view move) { return Shots.contains(move); });
		if (isPaid && HealthOfFoes() == health && CountBuffs() <= buffs)
			_wrong.insert("energy is gone for nothing");
		return _wrong;
	}

private:
	std::span<const std::shared_ptr<IActiveSkill>> Skills() { return Hero().CombatManager().ActiveSkills().AllSkills(); }
	bool Has(UnitAttribute attribute) { return Hero().State().Attributes().Has(attribute); }

	// The order matters: what is left of the last cell goes first, then hero and camera are
	// placed, then the foes come, then the steps of Before are played. The records are cleared at
	// the end, so that the cell is judged by the tested press and not by its preparation.
	void Begin(const Situation& situation)
	{
		// The list is emptied before its things are destroyed, and the check passes over those
		// that are gone already, such as a beaten foe.
		for (const Ref<SceneObject>& thing : std::exchange(_things, {}))
			if (thing)
				thing->Destroy();
		_foes.clear();
		// Turrets come from his skill and not from Begin(), so they aren't in _things.
		Get<ISummonsManager>().DestroyAll<StunTurretModel>();
		// The same random numbers for each cell, whatever ran before it.
		Random::OfEngine() = Random(0);
		IUnit& hero = Hero();
		hero.CombatManager().InterruptAll();
		for (const auto& skill : Skills())
			skill->Reset();
		// Buffs without a time limit stay on. CountBuffs() sees them before and after the press
		// alike, so they don't disturb the comparison.
		for (const auto& buff : hero.CombatManager().PassiveSkills().Skills())
			if (buff->IsActive() && buff->TimeLeft())
				buff->Deactivate();
		_car.SetActive(situation.Place == CarRoof);
		hero.Body().SetVelocity({});
		hero.Body().Transform().Place(situation.Place, Quaternion::Look(situation.Way));
		hero.State().InitHealthLimit(100'000);
		// Up on the stick has to mean along Way. The formula gives 0 for forward and -90 for {-1,
		// 0, 0}; a way straight back would also give 0, so it fits no such situation.
		Get<ICameraManager>().PlayerCamera()->SetAxisRotations({situation.Way.x * 90, 0.5f});
		// The shift by 30 goes into what SpawnEnemy takes: a foe listed at z -26 is passed as 4.
		// Barrels are passed as they are listed.
		for (const Vector3& place : situation.Foes)
			_things.emplace_back(_foes.emplace_back(SpawnEnemy("Thug", place + Vector3{0, 0, 30}))->Body().Transform());
		for (const Vector3& place : situation.Barrels)
			_things.emplace_back(AddBarrel(place));
		Frames(5);
		if (situation.Stick != Stick::Free)
			Steer({0, 1});
		for (const Pressed& before : situation.Before)
			before.Button.empty() ? Frames(before.Frames) : PressFamily(before.Button, before.Held, before.Frames);
		// Filled up after Before, whose moves may have cost some.
		hero.State().SetSkillEnergy(100);
		_wrong.clear();
		_started.clear();
		_place = hero.Body().Position();
		_hanging = _idle = 0;
		_tooFar = 0;
		// He may arrive already falling, so the limit starts at the top speed and WatchFall()
		// lowers it to what he really does.
		_mostSpeed = hero.Settings().MaxFallSpeed; // of what he did before
	}

	// Right and up on the screen.
	void Steer(Vector2 way)
	{
		constexpr int LeftThumb = 0;
		constexpr Vector2 Middle{300, 300};
		// The finger is lifted first, which is all that an empty way asks for. Otherwise a frame
		// passes before it comes down again, so that the stick starts anew from Middle; {0, 1}
		// then drags it from 300, 300 to 300, 500.
		Input::Current().Lift(LeftThumb);
		if (way == Vector2())
			return;
		Frames(1);
		Input::Current().Touch(LeftThumb, Middle);
		Frames(1);
		Input::Current().Touch(LeftThumb, Middle + way * 200);
	}

	bool CanStart(std::string_view button, bool isHeld)
	{
		// A family may have several skills, and one that fits is enough. A Press trigger answers
		// to both ways of touching, the others to a tap or to a hold.
		return std::ranges::any_of(Skills(), [&](const auto& skill) {
			const ButtonState trigger = skill->UseTrigger();
			return skill->Family() == button && skill->IsEnabled()
				&& (IsAmong(ButtonState::Press, trigger) || IsAmong(isHeld ? ButtonState::Hold : ButtonState::Tap, trigger));
		});
	}

	int HealthOfFoes() const
	{
		int health = 0;
		// A foe who is gone counts as 0, so beating him also shows as lost health.
		for (const Ref<IUnit>& foe : _foes)
			health += foe ? foe->Health().CurrentHp() : 0;
		return health;
	}

	int CountBuffs()
	{
		return static_cast<int>(std::ranges::count_if(
			Hero().CombatManager().PassiveSkills().Skills(), [](const auto& skill) { return skill->IsActive(); }));
	}

	// Whether something keeps him up there. Vuva Vor floats wherever she likes.
	bool IsHeldUp()
	{
		const UnitAttribute holding[] = {UnitAttribute::FloatInAir, UnitAttribute::GlidingInAir, UnitAttribute::WallHanging,
			UnitAttribute::WallRunning};
		return Hero().State().Attributes().HasAny(holding) || std::string_view(GetParam()) == "VuvaVor";
	}

	bool IsBusy()
	{
		const ICombatManager& combat = Hero().CombatManager();
		// Falling counts as busy even without a skill, so Try() waits for the landing before it
		// asks him to run.
		return !Has(UnitAttribute::WallHanging) // which is a skill that lasts
			&& (combat.ActiveSkills().HasRunningSkill() || combat.ReactionManager().HasActive()
				|| !(Hero().State().IsOnGround() || IsHeldUp()));
	}

	void WatchFrames(int count)
	{
		for (int frame = 0; frame < count; ++frame)
		{
			Frames(1);
			// Metres a second downwards, at 60 frames a second: 0.1 m lower than a frame ago is 6,
			// and rising is negative. _place has to move on before WatchFall(), which reads his
			// height from it.
			const float speed = (_place.y - Hero().Body().Position().y) * 60;
			_place = Hero().Body().Position();
			WatchFall(speed);
			WatchRest(speed);
		}
	}

	// Where the ground ends he is pressed down for a moment, and low down he may slide off somebody's head.
	void WatchFall(float speed)
	{
		// Moment is in metres here, as _tooFar is, while in WatchRest() it is in frames.
		constexpr float Moment = 0.5f, Head = 2;
		const IActiveSkill* skill = Hero().CombatManager().ActiveSkills().RunningSkill();
		const bool isCarried = IsHeldUp() || (skill && !skill->AllowRun());
		const float gravity = Hero().Settings().DefaultGravityAcceleration;
		// While he is carried or slower than the limit, the limit follows his speed, though not
		// below 0. Otherwise it grows as gravity would have it, so a plain fall just keeps up with
		// it and a push from above sticks out.
		_mostSpeed = isCarried || speed < _mostSpeed ? std::max(speed, 0.0f) : _mostSpeed + gravity / 60;
		// An excess of 15 adds 0.25 m a frame, so the third such frame goes past Moment. Below
		// Head the sum starts again from 0.
		_tooFar = _place.y < Head ? 0 : _tooFar + std::max(speed - _mostSpeed, 0.0f) / 60;
		if (_tooFar > Moment)
			_wrong.insert("he is pressed down");
	}

	void WatchRest(float speed)
	{
		constexpr int Blow = 60, Moment = 45; // frames; some blows are struck in the air
		// More than 0.2 m a second up or down is movement, so the top of a jump counts for a few
		// frames at most and then the count starts over.
		_hanging = Hero().State().IsOnGround() || IsHeldUp() || std::abs(speed) > 0.2f ? 0 : _hanging + 1;
		if (_hanging > Blow)
			_wrong.insert("he hangs in the air");
		// Counts the frames in which no skill runs and yet he can't use one. While a skill runs,
		// the buttons may well be silent.
		_idle = Hero().CombatManager().ActiveSkills().HasRunningSkill() || Hero().CanUseSkill() ? 0 : _idle + 1;
		if (_idle > Moment)
			_wrong.insert("no button answers");
	}

	// Back, and aside where he is on a wall.
	void SteerAndJump()
	{
		const Vector3 start = Hero().Body().Position();
		const auto hasMoved = [&] { return Distance(Hero().Body().Position(), start) > 0.3f; };
		Steer({0.7f, -0.7f});
		for (int frame = 0; frame < 60 && !hasMoved(); ++frame)
			WatchFrames(1);
		Steer({});
		if (!hasMoved())
			_wrong.insert("he doesn't run");
		// Whatever starts from here on ends the tapping. Up to ten taps are tried, since an early
		// one may go unheard.
		_started.clear();
		for (int tap = 0; tap < 10 && _started.empty(); ++tap)
			PressFamily("Jump", 2, 4);
		if (_started.empty())
			_wrong.insert("he doesn't jump");
	}

	SceneObject& _car = Scenes::Current().Create("Car");
	std::vector<Ref<IUnit>> _foes;
	std::vector<Ref<SceneObject>> _things; // and the foes
	std::vector<Subscription> _starts;
	// Views of the keys and not copies, so the text of a key has to outlive the cell.
	std::set<std::string_view> _started; // moves
	std::set<std::string> _wrong;
	Vector3 _place;
	float _mostSpeed = 0; // downwards
	float _tooFar = 0;    // metres that he fell at a higher one
	int _hanging = 0;     // frames
	int _idle = 0;
};

} // namespace

TEST_P(MovesAnywhereTest, EndWellAndCostNothingForNothing)
{
	// Rows are gathered over the whole grid before anything is expected, so one bad cell doesn't
	// hide the rest.
	std::vector<std::string> cells;
	for (const Situation& situation : Situations)
		for (const std::string& button : Buttons())
			for (const bool isHeld : {false, true})
				for (const std::string& wrong : Try(situation, button, isHeld))
					cells.push_back(Format("{0} | {1} {2} | {3}", situation.Name, button, isHeld ? "held" : "tapped", wrong));
	EXPECT_THAT(cells, IsEmpty()) << [&] {
		std::string table;
		for (const std::string& cell : cells)
			table += cell + "\n";
		return table;
	}();
	EXPECT_THAT(Errors(), IsEmpty());
}

// The names also become test names, where gtest takes no spaces or signs.
INSTANTIATE_TEST_SUITE_P(Heroes, MovesAnywhereTest,
	testing::Values("Korvex", "Varu", "VuvaVor", "Zuveruzo", "Vurever", "Zovozizad", "Ruved"),
	[](const auto& info) { return std::string(info.param); });
