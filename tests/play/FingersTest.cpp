/*
 * Plays the game with random touches and random events, then checks that it can still be played
 * and that what was paid for is owned. A seed gets an empty folder and one game of up to ten
 * rounds, each of which first touches wildly and then tries to get back to moving the hero;
 * afterwards a second start reads the same folder. Fingers and happenings draw from one Random, so
 * an added or removed draw changes everything that a seed does after it. Faults are reported with
 * the last steps before them and end the rounds.
 */
#include "app/player/PhoneHands.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Joystick.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/phone/AdsMediationStandIn.h"
#include "engine/phone/AppLife.h"
#include "engine/phone/StoreStandIn.h"
#include "engine/rendering/Screen.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/shop/IOfferConfiguration.h"
#include "metagame/resources/InAppPurchase.h"
#include "metagame/rules/shop/IOfferService.h"
#include "tests/play/PlayedGame.h"
#include "tests/play/Touches.h"
#include "ui/battle/marks/TutorialPopupView.h"
#include "ui/battle/vignettes/CinematicFadePopupView.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

#include <array>
#include <cstdio>
#include <cstdlib>
#include <deque>
#include <limits>

using namespace rooftop;

namespace {

// What leads out of a window, by its name; null if nothing does.
const PointerEvents* FindWayBack(const std::vector<PointerEvents*>& shown)
{
	// The order of the list decides, not that of the words: the first part whose name contains any
	// of them is taken. Upper and lower case matter.
	const auto back = std::ranges::find_if(shown, [](const PointerEvents* part) {
		return std::ranges::any_of(std::array{"Back", "Close", "Exit"},
			[part](const char* word) { return part->Object().Name().find(word) != std::string::npos; });
	});
	return back == shown.end() ? nullptr : *back;
}

// Touches something, stays there or slides on, and rests for a moment.
class Finger
{
public:
	// Both fingers keep a reference to the same Random, so it has to outlive them, and their draws
	// are interleaved.
	Finger(int id, Random& chance) : _id(id), _chance(chance) {}

	// A frame's worth. Tells what it begins.
	std::string Move()
	{
		// One counter serves for touching and for resting. A tap begins with 2: two more calls
		// touch again, the third finds 0 and lifts. Lifting sets a rest of up to 39 calls, and
		// when that is over the next call begins something new.
		if (_frames-- > 0)
		{
			if (_isDown)
				Input::Current().Touch(_id, _place = _place + _step);
			return "";
		}
		// An empty text, because only beginnings are told.
		if (_isDown)
			return Lift(), "";
		return Begin();
	}

	void Lift()
	{
		Input::Current().Lift(_id);
		_isDown = false;
		_frames = _chance.Next(0, 40);
	}

private:
	std::string Begin()
	{
		const std::vector<PointerEvents*> touchable = EventSystem::Current().FindPressable();
		// A share from 0.1 to 0.9, which keeps touches off the edges of the screen and of whatever
		// is touched.
		const auto side = [this] { return 0.1f + 0.8f * static_cast<float>(_chance.NextDouble()); };
		std::string what = "the screen";
		_place = {side() * static_cast<float>(Screen::Current().Width), side() * static_cast<float>(Screen::Current().Height)};
		// One touch in ten goes to a bare place on the screen even if there are buttons. Of the
		// others one in five looks for a way out, so that he doesn't stay in one window for long;
		// if there is none, any button will do.
		if (!touchable.empty() && _chance.Next(0, 10) > 0)
		{
			const PointerEvents* back = _chance.Next(0, 5) == 0 ? FindWayBack(touchable) : nullptr;
			const SceneObject& object = (back ? back : touchable[_chance.Next(0, static_cast<int>(touchable.size()))])->Object();
			const Rectangle& rectangle = *object.Find<Rectangle>();
			const Rect area = rectangle.Area();
			_place = rectangle.ToScreen({area.x + area.width * side(), area.y + area.height * side()});
			what = object.Name();
		}
		// One draw decides length and movement together: 0 to 5 taps, 6 and 7 hold for 5 to 89
		// frames, 8 and 9 do so while sliding by up to 16 in each direction per frame, since 0.4 *
		// 40 = 16.
		const int kind = _chance.Next(0, 10);
		_frames = kind < 6 ? 2 : _chance.Next(5, 90);
		_step = kind < 8 ? Vector2{} : Vector2{(side() - 0.5f) * 40, (side() - 0.5f) * 40};
		_isDown = true;
		Input::Current().Touch(_id, _place);
		return Format("{0} {1} {2}", _id, kind < 6 ? "taps" : kind < 8 ? "holds" : "drags", what);
	}

	const int _id;
	Random& _chance;
	bool _isDown = false;
	int _frames = 0; // until it does something else
	Vector2 _place;
	Vector2 _step;
};

// What may come meanwhile.
struct Happening
{
	const char* Name;
	bool IsOfPlay; // comes only while the game runs
	void (*Happen)(PlayedGame& game, Random& chance);
};

void Use(PlayedGame& game, const std::string& options) { game.Get<IDebugOptionsPanel>()->Use(options); }

void StrikeDown(IUnit& unit)
{
	auto hit = std::make_shared<DamageObject>();
	hit->Damage = 1000;
	unit.TakeHit(hit);
}

// Zero in a bit more than half of the cases: the first factor is 0 or 1, and the second can be 0
// as well. Otherwise a whole number up to 9.
double AnyDelay(Random& chance) { return chance.Next(0, 2) * chance.Next(0, 10); }

// The lambdas capture nothing, as they must to become plain function pointers; what they need
// comes in as the game and the chance.
const Happening Happenings[] = {
	{"he is struck down", true,
		[](PlayedGame& game, Random&) {
			if (game.IsHeroAlive())
				StrikeDown(*game.Hero());
		}},
	{"his enemies fall", true,
		[](PlayedGame& game, Random&) {
			// Struck from a copy, because the list of those alive may change while they fall.
			const auto alive = game.Engine.Services().Resolve<IActiveEnemyProvider>().AliveEnemies();
			for (const Ref<IUnit>& enemy : std::vector<Ref<IUnit>>(alive.begin(), alive.end()))
				if (enemy)
					StrikeDown(*enemy);
		}},
	{"the mission is won", true, [](PlayedGame& game, Random&) { Use(game, "Complete Current Level"); }},
	{"another mission begins", true,
		[](PlayedGame& game, Random& chance) { Use(game, Format("SetLevel = {0}; Set Level", chance.Next(1, 30))); }},
	{"he has cash", false, [](PlayedGame& game, Random&) { Use(game, "Cash/Add +100000"); }},
	{"the battle pass goes on", true, [](PlayedGame& game, Random&) { Use(game, "Battle Pass/Complete Level"); }},
	{"another hero joins him", false,
		[](PlayedGame& game, Random& chance) {
			constexpr const char* Heroes[] = {"Varu", "VuvaVor", "Zuveruzo", "Vurever", "Zovozizad", "Ruved"};
			// The bound of 6 is the length of the list above and has to change with it.
			Use(game, Format("Select Character = {0}; Unlock Character", Heroes[chance.Next(0, 6)]));
		}},
	{"the store answers late or not at all", false,
		[](PlayedGame&, Random& chance) {
			StoreStandIn& store = StoreStandIn::Current();
			// An infinite delay is an answer that never comes. Like the failing, it holds for
			// later purchases too, until this happening is drawn again.
			store.Delay = chance.Next(0, 5) == 0 ? std::numeric_limits<double>::infinity() : AnyDelay(chance);
			store.Fails = chance.Next(0, 3) == 0;
		}},
	{"ads are slow, missing or left", false,
		[](PlayedGame&, Random& chance) {
			FullScreenAdsStandIn& ads = AdsMediationStandIn::Current().RewardedAds();
			ads.Delay = AnyDelay(chance);
			ads.Fails = chance.Next(0, 4) == 0;
			ads.IsLeftEarly = chance.Next(0, 4) == 0;
		}},
	{"somebody calls", false,
		[](PlayedGame& game, Random& chance) {
			AppLife::Current().SetFocused(false);
			// The fingers stand still during these frames, since only the loop in Touch moves
			// them. With 0 frames the focus is lost and regained at once.
			game.Engine.Frames(chance.Next(0, 60));
			AppLife::Current().SetFocused(true);
		}},
};

// A child has the phone: two fingers touch whatever they find, and meanwhile the game and the phone go on as they like.
struct FingersTest : GameRuns
{
	void Play(int seed)
	{
		SCOPED_TRACE(Format("Seed {0}", seed));
		std::filesystem::remove_all(Folder);
		TouchAll(seed);
		// By now TouchAll has returned and its game is gone, so a new one can open the same
		// folder. Emptying it in between would lose the purchases to be checked.
		ExpectThatPaidIsOwned();
	}

private:
	void TouchAll(int seed)
	{
		constexpr int Rounds = 10;
		PlayedGame game(Folder, seed);
		// He can pay as often as he likes, so purchases don't stop for want of money.
		StoreStandIn::Current().PaymentsLeft = std::numeric_limits<int>::max();
		Random chance(seed);
		_isLost = false;
		_path.clear();
		// One fault ends the rounds, as later ones might only follow from it.
		for (int round = 0; round < Rounds && !_isLost; ++round)
		{
			if (round % 2 == 1)
				game.Play(); // so that missions come to their films and talks
			Touch(game, chance);
			game.Rest();
			ComeBack(game);
		}
	}

	void Touch(PlayedGame& game, Random& chance)
	{
		Finger fingers[] = {{2, chance}, {3, chance}}; // the player's own are 0 and 1
		// These are 1200 frames, and each has a chance of one in 300 to bring something, which
		// makes about four draws a round. One that needs play is dropped if there is none at the
		// moment, and nothing is drawn in its place.
		for (int frame = 0; frame < 60 * 20; ++frame)
		{
			if (chance.Next(0, 60 * 5) == 0)
			{
				const Happening& next = Happenings[chance.Next(0, std::size(Happenings))];
				if (!next.IsOfPlay || IsInPlay(game))
				{
					// Noted before it happens, so that its name is already in the path if it goes
					// wrong.
					Note(game, next.Name);
					next.Happen(game, chance);
				}
			}
			for (Finger& finger : fingers)
				if (const std::string what = finger.Move(); !what.empty())
					Note(game, what);
			game.Engine.Frames(1);
		}
		// All four are lifted, the player's own too, so that nothing stays pressed when he tries
		// to play on.
		for (int finger = 0; finger < 4; ++finger)
			Input::Current().Lift(finger);
	}

	// Some touches lead back to play, and there the stick moves him.
	void ComeBack(PlayedGame& game)
	{
		Note(game, "He wants to play on");
		constexpr float Way = 3;
		constexpr int Patience = 120;
		PhoneHands hands(0);
		float way = 0;
		// Each try does one thing, depending on what is on top: run if he can, let the game go on
		// if a battle or talk holds him up, otherwise look for a way out. The direction turns by
		// 50 degrees a try, so 0, 50, 100 and, after 350, 400, which is 40; a wall on one side
		// doesn't stop him for good. The ways add up, so runs of 1.2 and 1.9 are enough.
		for (int tries = 0; tries < Patience && way < Way; ++tries)
			if (IsInPlay(game))
				way += Run(game, hands, 50.0f * static_cast<float>(tries));
			else if (OnTop(game) == "BattleScreenViewMediator" || OnTop(game) == "ConversationScreenViewMediator")
				LearnOrTalk(game);
			else
				TouchWayBack(game, hands);
		if (way < Way)
			Complain("He can't play on. " + game.Reporter->Situation() + "\n" + StateOf(game) + "\n" + Touches::Seen());
		// Logged errors count even if he could play on.
		for (const LogLine& line : game.Lines)
			if (line.Type == LogType::Error || line.Type == LogType::Exception)
				Complain(Format("{0} ({1}, {2}:{3})", line.Message, line.About, line.Where.file_name(), line.Where.line()));
	}

	// How far he gets.
	float Run(PlayedGame& game, PhoneHands& hands, float direction)
	{
		const Vector3 start = game.Hero()->Body().Position();
		for (int frame = 0; frame < 30; ++frame)
		{
			hands.Run(Quaternion::FromEuler({0, direction, 0}) * Vector3::Forward);
			game.Engine.Frames(1);
		}
		hands.Rest();
		// He may have gone during the run, which then counts as no way at all. The jump below
		// comes after measuring and adds nothing to it; it only helps the next try.
		const float way = game.Hero() ? Distance(start, game.Hero()->Body().Position()) : 0;
		PointerEvents* jump = way < 1 ? hands.FindButton("SkillJump") : nullptr; // he may sit on a pillar
		if (jump)
			hands.Press(*jump);
		game.Engine.Frames(10);
		hands.Lift();
		game.Engine.Frames(30);
		return way;
	}

	void LearnOrTalk(PlayedGame& game)
	{
		game.Play();
		// Waits for up to 1800 frames, but stops as soon as he can be moved.
		for (int frame = 0; frame < 60 * 30 && !IsInPlay(game); ++frame)
			game.Engine.Frames(1);
		game.Rest();
		// Playing uses these two fingers, and one still down would get in the way of the hands.
		Input::Current().Lift(0);
		Input::Current().Lift(1);
	}

	void TouchWayBack(PlayedGame& game, PhoneHands& hands)
	{
		game.Engine.Frames(60);
		const std::vector<PointerEvents*>& shown = hands.Buttons();
		if (shown.empty())
			return;
		const PointerEvents* back = FindWayBack(shown);
		// Without a way out any button is pressed, in the hope that it leads on; ComeBack will
		// look again in its next try.
		const PointerEvents& next = back ? *back : *shown[hands.Chance.Next(0, static_cast<int>(shown.size()))];
		Note(game, "he touches " + next.Object().Name());
		EventSystem::Current().Tap(Touches::CentreOf(next.Object()));
	}

	static std::string StateOf(PlayedGame& game)
	{
		std::string state = Format("Time {0}, {1}, the hero", FrameLoop::Current().Time().TimeScale(), IsDark() ? "dark" : "light");
		if (const IUnit* hero = game.Hero())
		{
			for (const UnitAttribute& attribute : hero->State().Attributes().Attributes())
				state += " " + std::string(attribute.View());
			if (hero->State().DisableMovementInput())
				state += ", who can't be moved";
		}
		return state;
	}

	static bool IsInPlay(PlayedGame& game)
	{
		// It isn't enough that the battle is on top: time must run at its normal speed, nothing
		// may darken the screen, and the stick itself must be open to touch.
		const auto* stick = Scenes::Current().Find<Joystick>();
		return game.Hero() && OnTop(game) == "BattleScreenViewMediator" && FrameLoop::Current().Time().TimeScale() == 1
			&& !IsDark() && stick && EventSystem::Current().CanTouch(*stick);
	}

	static bool IsDark()
	{
		const auto* point = Scenes::Current().Find<TutorialPointView>();
		const auto* fade = Scenes::Current().Find<CinematicFadePopupView>();
		// A fade that is active but fully transparent doesn't count as dark.
		return (point && point->Background->IsActiveInHierarchy())
			|| (fade && fade->Object().IsActiveInHierarchy() && CanvasGroup::OpacityOf(fade->Overlay->Object()) > 0);
	}

	// At the latest at the next start, and nothing twice that can only be owned once.
	void ExpectThatPaidIsOwned()
	{
		// A new start on the same folder. Payments that were cut short by failures or by the end
		// of the last game have the login and 60 frames to be delivered.
		GameRun game(Folder);
		ASSERT_TRUE(game.Login());
		game.Engine.Frames(60);
		const StoreStandIn& store = StoreStandIn::Current();
		const std::string payments = Preferences::Current().Plain.GetText("StoreSold");
		EXPECT_THAT(store.Undelivered(), testing::IsEmpty()) << payments;
		for (const Owned<InAppPurchase>& sold : game.Get<IGameConfigProvider>()->Get().InAppPurchaseSet)
			if (sold->Type == InAppPurchaseType::NonConsumable)
			{
				const std::string product(sold->ProductId.View());
				const OfferId offer = *game.Get<IOfferConfiguration>()->FindByInAppProductId(sold->ProductId);
				// Asks something only of products that he owns: their offer must be hidden. All
				// others pass.
				EXPECT_TRUE(!store.IsOwned(product) || game.Get<IOfferService>()->NeedToHide(offer)) << product;
				EXPECT_THAT(payments, testing::Not(testing::HasSubstr(product + "#"))) << "It was paid twice.";
			}
	}

	static std::string OnTop(PlayedGame& game) { return std::string(game.Get<IViewNavigationTrackingService>()->CurrentViewName()); }

	void Note(PlayedGame& game, const std::string& what)
	{
		// The last 80 steps are kept, enough to see how a fault came about without printing the
		// whole run.
		_path.push_back(Format("{0:0.0} {1}: {2}", FrameLoop::Current().Time().UnscaledTime(), OnTop(game), what));
		if (_path.size() > 80)
			_path.pop_front();
	}

	void Complain(const std::string& fault)
	{
		std::string path;
		for (const std::string& step : _path)
			path += step + "\n";
		ADD_FAILURE() << fault << "\nWhat happened before:\n" << path;
		// Ends the rounds but not the current one, so a single ComeBack may complain several
		// times.
		_isLost = true;
	}

	std::deque<std::string> _path;
	bool _isLost = false;
};

} // namespace

// Other seeds are tried by hand, such as ROOFTOP_SEEDS=100-900.
TEST_F(FingersTest, WhateverTheyTouchTheGameGoesOn)
{
	int first = 1, last = 2;
	if (const char* seeds = std::getenv("ROOFTOP_SEEDS"))
	{
		// Both numbers are required: "7-7" plays one seed, while "7" alone fails the test.
		ASSERT_EQ(std::sscanf(seeds, "%d-%d", &first, &last), 2) << seeds;
	}
	for (int seed = first; seed <= last; ++seed)
		Play(seed);
}
