/*
 * Plays the game by touch until no button in reach is untried, and fails where a window traps the
 * player, looks wrong or stops the fight. Explorer keeps a graph in which each touched button
 * points to the view it led to last, and a breadth-first search over it picks the next touch. He
 * looks, touches and looks again until he is home on the battle screen. TouchAllWindows sends two
 * explorers through one game while its state grows. The last test drives view models directly and
 * checks which window counts as the top one.
 */
#include "engine/canvas/Button.h"
#include "engine/frame/FrameLoop.h"
#include "engine/phone/StoreStandIn.h"
#include "game/interactions/IContentClaimController.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/state/BattlePassState.h"
#include "tests/play/ProgressRun.h"
#include "tests/ui/LooksRight.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/popups/SettingsPopupViewModel.h"
#include "ui/rewards/UnlockFeatureScreenViewModel.h"
#include "ui/rewards/UnlockGadgetScreenViewModel.h"
#include "ui/rewards/UnlockProgressionViewModels.h"
#include "ui/shop/ShopPopupViewModel.h"

#include <set>

using namespace rooftop;

namespace {

const std::string Battle = "BattleScreenViewMediator";

// A player who touches every button that he sees, and remembers where it has led him. Of each window he looks at once
// whether it is right on all phones and in all languages.
class Explorer
{
public:
	explicit Explorer(ProgressRun& game) : _game(game) {}

	// Until nothing new is in reach. He ends on the battle screen.
	void TouchEverything()
	{
		// Only the path starts afresh. Ways, patience and _isLost stay from earlier calls, so a
		// second call touches just what is new, and a lost explorer only looks once more.
		_path.clear();
		Look();
		for (const int end = _touches + 1000; !_isLost && _touches < end;)
		{
			// An untried button right here comes first, then the way to a view that has one. Only
			// when there is neither does the battle screen count as the end.
			std::string button = FindNew(_here);
			if (button.empty())
				button = FindWay([this](const View& view) { return !FindNew(view).empty(); });
			if (button.empty() && _here.Window == Battle)
				return;
			if (button.empty())
				button = FindWay([](const View& view) { return view.Window == Battle; });
			// No known way leads home, so he tries the buttons here in turn. With four of them the
			// first tries take 99 % 4 = 3, then 2, 1 and 0. After 99 such touches in the
			// explorer's life he gives up.
			if (button.empty() && !_here.Buttons.empty() && --_patience > 0)
				button = _here.Buttons[_patience % _here.Buttons.size()]; // one reward comes after another
			if (button.empty())
				return Complain("No way leads back");
			Touch(button);
		}
		if (!_isLost)
			Complain("He never comes back");
	}

	std::set<std::string> Windows() const
	{
		// Only views that a touch led to last are counted. A window that the test opened itself is
		// missing until a button leads there.
		std::set<std::string> windows;
		for (const auto& [button, view] : _ways)
			windows.insert(view.Window);
		return windows;
	}

	// "SkillsScreenViewMediator/Safe/BackButton -> BattleScreenViewMediator"
	std::string Map() const
	{
		std::string map;
		for (const std::string& way : _map)
			map += way + "\n";
		return map + std::to_string(_touches) + " touches\n";
	}

private:
	struct View // a window, as it was once
	{
		std::string Window;
		std::vector<std::string> Buttons; // what could be touched there, each with the name of its window
	};

	// "/Track/Content/BattlePassTopCell(Clone) 2/CollectButton"
	static std::string NameOf(const SceneObject& object)
	{
		// The climb stops only below Screens or Popups, so each object asked for must lie under
		// one of them. The window itself gives an empty name, because OnTop supplies it.
		const SceneObject& parent = *object.Parent();
		if (parent.Name() == "Screens" || parent.Name() == "Popups")
			return "";
		// Copies in a list share one name, and the index keeps them apart as keys of the map.
		const bool isCopy = object.Name().ends_with("(Clone)");
		return NameOf(parent) + "/" + object.Name() + (isCopy ? " " + std::to_string(object.SiblingIndex()) : "");
	}

	std::map<std::string, const SceneObject*> Buttons()
	{
		std::map<std::string, const SceneObject*> buttons;
		for (const PointerEvents* part : EventSystem::Current().FindPressable())
			if (dynamic_cast<const Button*>(part))
				buttons[_game.OnTop() + NameOf(part->Object())] = &part->Object();
		return buttons;
	}

	void Look()
	{
		std::map<std::string, const SceneObject*> buttons = Buttons();
		// Waits at most 40 * 30 = 1200 frames, for a first button and for the event system to be
		// enabled.
		for (int tries = 0; tries < 40 && (buttons.empty() || !EventSystem::Current().IsEnabled()); ++tries)
		{
			_game.Frames(30); // something is shown to him
			buttons = Buttons();
		}
		_here = {_game.OnTop(), {}};
		for (const auto& [name, object] : buttons)
			_here.Buttons.push_back(name);
		for (const auto& [name, object] : buttons)
			Inspect(*object);
		if (buttons.empty())
			Complain("Nothing can be touched");
		if (_here.Window == Battle && !buttons.contains(Battle + "/SkillsBtn"))
			Complain("Something lies over the battle screen");
		if (_here.Window == Battle && FrameLoop::Current().Time().TimeScale() == 0)
			Complain("The fight doesn't go on");
	}

	void Inspect(const SceneObject& button)
	{
		const SceneObject* window = &button;
		while (window->Parent()->Name() != "Screens" && window->Parent()->Name() != "Popups")
			window = window->Parent();
		if (_inspected.insert(window->Name()).second)
			for (const std::string& fault : FindFaultsOfLook(*window))
				ADD_FAILURE() << fault;
	}

	void Touch(const std::string& button)
	{
		// Written down before the tap, so that a complaint shows the touch that caused it.
		_path += button + "\n";
		++_touches;
		EventSystem::Current().Tap(Touches::CentreOf(*Buttons().at(button)));
		_game.Frames(40);
		const std::string window = _here.Window;
		Look();
		// Replaces what was known, since a button may lead elsewhere later and the search goes by
		// the latest way. _map keeps the earlier ones too.
		_ways[button] = _here;
		if (_here.Window != window)
			_map.insert(button + " -> " + _here.Window);
		for (const std::string& complaint : _game.Complaints())
			Complain(complaint);
	}

	std::string FindNew(const View& view) const
	{
		// Names begin with the window, so a BackButton is new once in each window.
		const auto found = std::ranges::find_if(view.Buttons, [this](const auto& button) { return !_ways.contains(button); });
		return found == view.Buttons.end() ? "" : *found;
	}

	// The first button on the shortest way to such a view, if all lead where they led the last time.
	std::string FindWay(auto isEnd) const
	{
		std::set<std::string> seen;
		// Each entry pairs a view with the button here that the way to it begins with. If A leads
		// from here to a view with B, and B leads to the wanted one, A is returned.
		std::deque<std::pair<const View*, std::string>> next{{&_here, ""}};
		// A button without an entry in _ways ends its branch, and `seen` keeps circles from
		// running for ever.
		for (; !next.empty(); next.pop_front())
			for (const std::string& button : next.front().first->Buttons)
				if (const auto way = _ways.find(button); way != _ways.end() && seen.insert(button).second)
				{
					const std::string first = next.front().second.empty() ? button : next.front().second;
					if (isEnd(way->second))
						return first;
					next.emplace_back(&way->second, first);
				}
		return "";
	}

	void Complain(const std::string& fault)
	{
		ADD_FAILURE() << fault + "\nHis path:\n" + _path + "Here:\n" + Touches::Seen() + "All ways:\n" + Map();
		_isLost = true;
	}

	ProgressRun& _game;
	View _here;
	std::map<std::string, View> _ways; // where each button led the last time
	std::set<std::string> _map;
	std::set<std::string> _inspected;
	std::string _path;
	int _touches = 0;
	int _patience = 100; // with buttons that he knows
	bool _isLost = false;
};

struct WaysTest : GameRuns
{
	void TouchAllWindows(const char* remote, std::vector<std::string> mustSee)
	{
		ProgressRun game(Folder, remote);
		Explorer player(game);
		game.WinMissions(12);
		game.Frames(60 * 10);
		player.TouchEverything();

		// Once more, with all that money and time can bring.
		GameState& state = game.Get<IGameStateStorage>()->Get();
		state.CampaignProgress->CurrentLevel = 50;
		state.BattlePassState->IsPremiumActivated = true;
		game.Get<IInventoryService>()->AddCash(Cash(100000));
		game.WinMissions(400);
		game.Frames(60 * 20);
		// A second explorer knows no ways, so he touches again what the first one tried while he
		// was poor.
		Explorer rich(game);
		rich.TouchEverything();

		// What the player has got is shown to him.
		const Contents got[] = {
			{std::make_shared<CharacterContent>(CharacterId::Varu, 1)},
			{std::make_shared<CharacterSkinContent>(CharacterSkinId("KorvexNight"))},
			{std::make_shared<SkillContent>(SkillId("KorvexWebStrike"), 1)},
		};
		// The first explorer goes on with what he remembers. Where a button now leads elsewhere,
		// Touch corrects the entry and the next search starts from there.
		for (const Contents& content : got)
		{
			game.Get<IContentClaimController>()->ClaimContent(content);
			game.Frames(60 * 3);
			player.TouchEverything();
		}

		// Nobody opens these.
		game.Get<IUINavigator>()->Show<UnlockGadgetScreenViewModel>()->GadgetId.Set(GadgetId("WebShot"));
		game.Frames(60);
		player.TouchEverything();
		game.Get<IUINavigator>()->Show<UnlockFeatureScreenViewModel>();
		game.Frames(60 * 3);
		player.TouchEverything();
		game.Get<IPopupProvider>()->Get<UnlockChinatownProgressionViewModel>(true)->TryShow.Execute();
		game.Frames(60);
		player.TouchEverything();
		EXPECT_THAT(player.Windows(), testing::IsSupersetOf(mustSee)) << player.Map();
		EXPECT_THAT(StoreStandIn::Current().Asked, testing::Contains("Buy rooftop.cash.small")) << "he pays for what he touches";
	}
};

} // namespace

TEST_F(WaysTest, WithTheBattlePassAllLeadBackToTheFight)
{
	TouchAllWindows("{}",
		{"SkillsScreenViewMediator", "BattlePassViewMediator", "BattlePassCollectRewardViewMediator"});
}

TEST_F(WaysTest, WithDistrictsAllLeadBackToTheFight)
{
	TouchAllWindows(R"({ "Version": "districts", "GameFeatures": { "IsBattlePassEnabled": false } })",
		{"SkillsScreenViewMediator", "DistrictProgressionViewMediator", "DistrictProgressionCollectRewardViewMediator"});
}

TEST_F(GameRuns, AWindowThatHasGoneBelowAnotherHoldsNobodyUp)
{
	ProgressRun game(Folder);
	const auto settings = game.Get<IPopupProvider>()->Get<SettingsPopupViewModel>(true);
	const auto shop = game.Get<IPopupProvider>()->Get<ShopPopupViewModel>(true);
	// Settings go below the shop and are hidden first, so hiding the shop must not bring them
	// back.
	settings->TryShow.Execute({});
	shop->TryShow.Execute({});
	settings->Hide.Execute();
	game.Frames(3);
	EXPECT_EQ(game.OnTop(), "ShopPopupViewMediator");
	shop->Hide.Execute();
	game.Frames(3);
	EXPECT_EQ(game.OnTop(), Battle) << "the next mission waits for it";

	const auto battle = game.Get<IWindowModelsFactory>()->Build<BattleScreenViewModel>(true);
	// No frame passes until all of this is done. Settings are hidden in the middle and must not
	// return as the top window when the battle screen hides last.
	settings->TryShow.Execute({});
	battle->Hide.Execute();
	battle->TryShow.Execute({});
	settings->Hide.Execute();
	battle->Hide.Execute();
	battle->TryShow.Execute({});
	battle->Hide.Execute(); // by a film
	game.Frames(3);
	EXPECT_EQ(game.OnTop(), Battle) << "no window that has gone long ago";
}
