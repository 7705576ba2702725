/*
 * Shows how a window is built from a view model, a view and a mediator, and checks how the
 * services handle them. A wish to show a window reaches the mediator as TryShow, which answers
 * with Show, and the bound view then follows. The small windows declared here stand for real ones,
 * and their widget writes down what it is told, so that tests can check the order. The rest deals
 * with the navigator, with single instances, and with the pools from which widgets and
 * notifications come.
 */
#include "base/container/Container.h"
#include "engine/Engine.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/scene/Scenes.h"
#include "tests/ErrorOf.h"
#include "ui/UIInstaller.h"
#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/IScreenProvider.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/notifications/TextNotificationViewModel.h"
#include "ui/views/IComponentViewFactory.h"
#include "ui/views/INotificationViewFactory.h"

// Windows, from their view models to their views, to be read like a manual. The templates stand in
// tests/content/windows.

using namespace rooftop;
using testing::ElementsAre;

namespace {

// The view model of a widget lists what the view shows.
struct HeroButtonViewModel : ComponentViewModelBase
{
	Property<std::string> Name;
	Property<float> Health;
	NotifyCommand<int, bool> Move;
	ActionCommand Click;

	// Name goes to the part of the same name, Health to SetBar because of the second name in the
	// brackets, and the command Move to the function Move.
	SHOWN_WITH(ComponentViewModelBase, Name, (Health, Bar), Move)
};

// The view has a part or a function for each.
class HeroButtonView : public View<HeroButtonView, HeroButtonViewModel>
{
public:
	Ref<Label> Name;
	Ref<Button> Pick;
	// Written as a whole percentage, so 0.5 becomes "health 50".
	void SetBar(float health) { Told.push_back("health " + std::to_string(static_cast<int>(health * 100))); }
	void Move(int places, bool) { Told.push_back("move " + std::to_string(places)); }

	std::vector<std::string> Told;

	DESCRIBED(HeroButtonView)

protected:
	void OnBind() override
	{
		// The click is connected for as long as the view is bound; after Unbind a press no longer
		// reaches the view model.
		OnClick(*Pick, ViewModel()->Click);
		// The text of the label shows that properties are brought over before OnBind runs.
		Told.push_back("bound " + Name->Text);
	}
	void OnUnbind() override { Told.push_back("unbound"); }
	void OnMakeInvisible() override { Told.push_back("invisible"); }
};

// A screen with a list of such widgets.
struct HeroListViewModel : ScreenViewModelBase
{
	Collection<std::shared_ptr<HeroButtonViewModel>> Heroes;

	SHOWN_WITH(ScreenViewModelBase, Heroes)
};

class HeroListView : public View<HeroListView, HeroListViewModel>
{
public:
	ViewList<HeroButtonView> Heroes; // stand below the object of this name

	DESCRIBED(HeroListView)
};

// A popup with a widget that stands in its template.
struct NoticeViewModel : PopupViewModelBase
{
	// The widget's view model is part of the popup's and lives exactly as long.
	HeroButtonViewModel Hero;
};

class NoticeView : public View<NoticeView, NoticeViewModel>
{
public:
	Ref<HeroButtonView> Hero;

	DESCRIBED(NoticeView)

protected:
	// Ties the widget to the popup: it is bound along with it, and unbinding the popup unbinds the
	// widget too.
	void OnBind() override { BindChild(*Hero, ViewModel()->Hero); }
};

struct QuestionViewModel : PopupViewModelBase
{
};

class QuestionView : public View<QuestionView, QuestionViewModel>
{
	DESCRIBED(QuestionView)
};

// Has no view on purpose, for the check of the error.
struct UnknownPopupViewModel : PopupViewModelBase
{
};

// What stands between the game and a window: answers its wishes. It is a service of the game.
template<class ViewModel>
class Mediator
{
public:
	explicit Mediator(IWindowModelsFactory& factory) : _viewModel(factory.Build<ViewModel>(true))
	{
		// Without this listener a wish to show the window would go unanswered, and nothing would
		// open.
		_viewModel->TryShow.template AddListener<&Mediator::OnTryShow>(this);
	}

private:
	// Passes the callback on to Show, so whoever asked for the window is told once it is shown.
	void OnTryShow(const CompleteAction& completeAction) { _viewModel->Show.Execute(completeAction); }

	std::shared_ptr<ViewModel> _viewModel;
};

class WindowsTest : public testing::Test
{
protected:
	WindowsTest()
	{
		// The installer is an object of the scene, so the scene has to be loaded before it can be
		// found. Its bindings and the mediators must be in the container before the engine starts.
		Scenes::Current().Load("Stage");
		_engine.Frames(1);
		Scenes::Current().Find<UIInstaller>()->InstallBindings(_services);
		// Nobody asks for a mediator, so it has to be made without being asked for. Made lazily,
		// it would never listen.
		_services.Bind<Mediator<HeroListViewModel>>().Single().NonLazy();
		_services.Bind<Mediator<NoticeViewModel>>().Single().NonLazy();
		_services.Bind<Mediator<QuestionViewModel>>().Single().NonLazy();
		_engine.Start();
	}

	static SceneObject& Object(std::string_view path)
	{
		// The path must exist, as the result is used without a check.
		return *Scenes::Current().FindObject("Canvas")->FindChild(path);
	}

	static std::vector<std::string> Visible(std::string_view parent)
	{
		std::vector<std::string> names;
		// Asks for the whole line of parents: a child that is active itself but stands in
		// something hidden isn't listed. The names come in the order of the children.
		for (const SceneObject& child : Object(parent).Children())
			if (child.IsActiveInHierarchy())
				names.push_back(child.Name());
		return names;
	}

	Engine _engine{{.Content = {"content/localisation", "content/windows",
		"tests/content/windows"}}};
	// Initialised from the engine, so it has to be declared after it.
	Container& _services = _engine.Services();
};

} // namespace

// Lists the parts that belong to the template; Told is left out, as it is a mere note of the test.
DESCRIBE_DERIVED(HeroButtonView, ViewBase, Name, Pick)
DESCRIBE_DERIVED(HeroListView, ViewBase, Heroes)
DESCRIBE_DERIVED(NoticeView, ViewBase, Hero)
DESCRIBE_DERIVED(QuestionView, ViewBase)

TEST_F(WindowsTest, OpenAndGoBack)
{
	auto& navigator = _services.Resolve<IUINavigator>();
	int shown = 0;
	navigator.Show<HeroListViewModel>([&] { ++shown; });
	EXPECT_EQ(shown, 1);
	EXPECT_THAT(Visible("Screens"), ElementsAre("HeroList(Clone)"));

	// While the popup shows, the screen behind it is hidden; going back brings it up again.
	navigator.Show<NoticeViewModel>(true, [&] { ++shown; });
	EXPECT_EQ(shown, 2);
	EXPECT_THAT(Visible("Screens"), ElementsAre());
	EXPECT_THAT(Visible("Popups"), ElementsAre("Notice"));

	navigator.Back([&] { ++shown; });
	EXPECT_EQ(shown, 3);
	EXPECT_THAT(Visible("Screens"), ElementsAre("HeroList(Clone)"));
	EXPECT_THAT(Visible("Popups"), ElementsAre());
	// With nowhere to go the callback is dropped, not called. Code that waits for it would wait
	// for ever.
	navigator.Back([&] { ++shown; });
	EXPECT_EQ(shown, 3) << "there is nothing to go back to";
}

TEST_F(WindowsTest, AreMadeOnceAndPopupsStandInTheConfiguredOrder)
{
	auto& popups = _services.Resolve<IPopupProvider>();
	// Asking for the view model makes the view as well, but leaves it hidden.
	auto notice = popups.Get<NoticeViewModel>(true);
	EXPECT_THAT(Visible("Popups"), ElementsAre()) << "a view stands, but nobody asked to show it";
	popups.Show<QuestionViewModel>({}, true);
	EXPECT_EQ(popups.Show<NoticeViewModel>({}, true), notice);
	EXPECT_EQ(_services.Resolve<IWindowProvider>().GetPopup<NoticeViewModel>(true), notice);
	EXPECT_EQ(_services.Resolve<IWindowModelsFactory>().Build<NoticeViewModel>(false), notice);
	// Notice was made first and yet stands behind Question, so the order comes from neither the
	// making nor, by itself, the request.
	EXPECT_THAT(Visible("Popups"), ElementsAre("Question", "Notice"));

	auto& screens = _services.Resolve<IScreenProvider>();
	// For screens the view model alone is made at first; the view follows when the screen is
	// shown.
	auto heroes = screens.GetModel<HeroListViewModel>();
	EXPECT_EQ(Object("Screens").ChildCount(), 0);
	EXPECT_EQ(screens.Show<HeroListViewModel>({}), heroes);
	EXPECT_EQ(Object("Screens").ChildCount(), 1);

	EXPECT_EQ(ErrorOf([&] { popups.Get<UnknownPopupViewModel>(true); }),
		"Prefab for UnknownPopupViewModel model not found");
}

TEST_F(WindowsTest, CallBackOnlyWhenTheyChange)
{
	auto notice = _services.Resolve<IPopupProvider>().Get<NoticeViewModel>(true);
	int called = 0;
	CompleteAction call = [&] { ++called; };
	// The popup is hidden already, so nothing changes and nobody is called. Show behaves the same
	// way the second time.
	notice->Hide.Execute(call);
	EXPECT_EQ(called, 0);
	notice->Show.Execute(call);
	notice->Show.Execute(call);
	EXPECT_EQ(called, 1);
	notice->Hide.Execute(call);
	EXPECT_EQ(called, 2);

	Object("Popups").SetActive(false);
	notice->Show.Execute(call);
	EXPECT_EQ(called, 3) << "it is shown, but stands in something hidden";
	EXPECT_THAT(Visible("Popups"), ElementsAre());
}

TEST_F(WindowsTest, AViewFollowsItsViewModelWhileItIsBound)
{
	auto notice = _services.Resolve<IPopupProvider>().Get<NoticeViewModel>(true);
	auto& view = *Object("Popups").FindInChildren<NoticeView>();
	HeroButtonView& button = *view.Hero;
	// The state at binding: the bar is set before OnBind adds its note, and the name is still
	// empty.
	EXPECT_THAT(std::exchange(button.Told, {}), ElementsAre("health 0", "bound "));

	notice->Hero.Name.Set("Varu");
	EXPECT_EQ(button.Name->Text, "Varu");
	notice->Hero.Health.Set(0.5f);
	// An equal value isn't told again, so "health 50" appears once below.
	notice->Hero.Health.Set(0.5f);
	notice->Hero.Move.Execute(2, true);
	notice->Hero.MakeInvisible.Execute();
	EXPECT_THAT(std::exchange(button.Told, {}), ElementsAre("health 50", "move 2", "invisible"));

	// Invisible isn't the same as inactive: the canvas group turns transparent and lets hits
	// through, while the object stays in place.
	EXPECT_EQ(button.CanvasGroup->Opacity, 0);
	EXPECT_FALSE(button.CanvasGroup->BlocksHits);
	notice->Hero.MakeVisible.Execute();
	EXPECT_EQ(button.CanvasGroup->Opacity, 1);

	notice->Show.Execute();
	int clicks = 0;
	Subscription click = notice->Hero.Click.Subscribe([&] { ++clicks; });
	button.Pick->Click();
	EXPECT_EQ(clicks, 1);

	view.Unbind();
	button.Pick->Click();
	EXPECT_EQ(clicks, 1);
	// None of these three reaches the view any more: it stays active, and "unbound" is its last
	// note. It still knows its view model, though.
	notice->Hide.Execute();
	notice->Hero.Health.Set(1);
	notice->Hero.Move.Execute(3, true);
	EXPECT_THAT(std::exchange(button.Told, {}), ElementsAre("unbound"));
	EXPECT_TRUE(view.Object().IsActive());
	EXPECT_EQ(view.ViewModel(), notice.get());
}

TEST_F(WindowsTest, NotificationsWaitInThePoolFromTheStart)
{
	auto& factory = _services.Resolve<INotificationViewFactory>();
	// Counted first, so the checks don't depend on how many other views wait in the pool.
	const int idle = Object("Pool").ChildCount();
	Ref<ViewBase> first = factory.Get(std::make_shared<TextNotificationViewModel>());
	Ref<ViewBase> second = factory.Get(std::make_shared<TextNotificationViewModel>());
	EXPECT_EQ(Object("Pool").ChildCount(), idle - 2);
	factory.Get(std::make_shared<TextNotificationViewModel>());
	// The third one wasn't taken from the pool, so two of this kind were waiting there and a new
	// one was made.
	EXPECT_EQ(Object("Pool").ChildCount(), idle - 2);
	EXPECT_EQ(Visible("Notifications").size(), 3u);

	factory.Release(first);
	factory.Release(second);
	// The view that was given back last is handed out first.
	EXPECT_EQ(Ref<ViewBase>(factory.Get(std::make_shared<TextNotificationViewModel>())), second);
}

TEST_F(WindowsTest, WidgetsComeFromAPoolAndGoBackToIt)
{
	auto heroes = _services.Resolve<IScreenProvider>().GetModel<HeroListViewModel>();
	auto varu = std::make_shared<HeroButtonViewModel>();
	auto ruvez = std::make_shared<HeroButtonViewModel>();
	// One hero is there before the view and one comes after it, so the list must take over what
	// exists and also follow later changes.
	heroes->Heroes.Add(varu);
	_services.Resolve<IScreenProvider>().Show<HeroListViewModel>({});
	heroes->Heroes.Add(ruvez);

	auto& list = *Object("Screens").FindInChildren<HeroListView>();
	ASSERT_EQ(list.Heroes.Count(), 2);
	Ref<HeroButtonView> button = list.Heroes[0];
	// Kept to see that the moves to the pool and back don't change the scale.
	Vector3 scale = button->Object().LocalScale();

	heroes->Heroes.Remove(varu);
	EXPECT_FALSE(button->Object().IsActive());
	EXPECT_EQ(button->Object().Parent(), &Object("Pool"));
	auto& factory = _services.Resolve<IComponentViewFactory>();
	// The second release must not enter the view in the pool twice, or two owners would get it.
	// The check with varu further down would then fail.
	factory.Release(button); // again, as an owner does that is destroyed later
	factory.Release(nullptr);

	button->Told.clear();
	auto late = std::make_shared<HeroButtonViewModel>();
	late->Name.Set("Late");
	heroes->Heroes.Add(late);
	// After the removal ruvez has moved up to place 0, so the new hero is at 1, and it gets the
	// view that varu had.
	EXPECT_EQ(&list.Heroes[1], button.Get());
	EXPECT_TRUE(button->Object().IsActiveInHierarchy());
	EXPECT_EQ(button->Object().LocalScale(), scale);
	// Varu has lost this view. If the old binding were still there, "move 1" would turn up in the
	// list.
	varu->Move.Execute(1, true);
	EXPECT_THAT(button->Told, ElementsAre("health 0", "bound Late"));

	heroes->Heroes.Add(varu);
	EXPECT_NE(&list.Heroes[2], button.Get()) << "one view has one owner";

	heroes->Heroes.Clear();
	EXPECT_EQ(list.Heroes.Count(), 0);
	// An emptied list still follows its collection, and a hero shown before can be added again.
	heroes->Heroes.Add(late);
	EXPECT_EQ(list.Heroes.Count(), 1);
}
