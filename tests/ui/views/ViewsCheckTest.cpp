/*
 * Checks that templates supply the parts their views refer to, first on small templates written to
 * a temporary folder, then on the game's own content. In the first test the findings name the
 * file, line, object and missing part. In the second each logged line and each term without text
 * is a failure; its content paths are relative, so it has to run from the folder that holds
 * `content`.
 */
#include "base/Context.h"
#include "engine/localisation/LocalizedString.h"
#include "engine/scene/SceneObject.h"
#include "ui/core/View.h"
#include "tests/ContentFindings.h"
#include "ui/views/ViewsConfig.h"

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;
using namespace rooftop;

namespace {

struct BadgeViewModel : ComponentViewModelBase
{
};

class BadgeView : public View<BadgeView, BadgeViewModel>
{
public:
	Ref<SceneObject> Icon;
	Ref<SceneObject> Ribbon;

	DESCRIBED(BadgeView)
};

} // namespace

// Icon is required and Ribbon may be absent, which is why the findings below never mention a
// Ribbon.
DESCRIBE_DERIVED(BadgeView, ViewBase, Icon, (Ribbon, Optional))

TEST(ViewsCheck, FindsTemplatesThatLackAPart)
{
	Context fresh;
	// The process id keeps test runs at the same time out of each other's folder.
	fs::path folder = fs::temp_directory_path() / ("rooftop-views-" + std::to_string(getpid()));
	fs::create_directories(folder);
	std::ofstream(folder / "Whole.json")
		<< R"({ "$type": "ObjectTemplate", "Components": [{ "$type": "BadgeView", "Icon": "." }] })";
	// No part is spelled out here, so they are sought by name among the children. Icon is found
	// under Frame. The Ribbon lies within Inner, which has a BadgeView of its own taken from
	// Whole, so it isn't given to the outer view.
	std::ofstream(folder / "Named.json")
		<< R"({ "$type": "ObjectTemplate", "Components": [{ "$type": "BadgeView" }], "Children": [
			{ "Name": "Inner", "Like": "Whole", "Children": [{ "Name": "Ribbon" }] },
			{ "Name": "Frame", "Children": [{ "Name": "Icon" }] }] })";
	std::ofstream(folder / "Panel.json")
		<< R"({ "$type": "ObjectTemplate", "Children": [
			{ "Name": "Badge", "Components": [{ "$type": "BadgeView" }] },
			{ "Name": "List", "Components": [{ "$type": "ScrollView" }, { "$type": "Slider" }] }] })";

	EXPECT_THAT(FindingsIn(folder),
		testing::ElementsAre("Panel.json:2: Children[0].Components[0]: Panel/Badge lacks parts of its BadgeView: Icon.",
			"Panel.json:3: Children[1].Components[0]: Panel/List lacks parts of its ScrollView: Content."));
	fs::remove(folder / "Panel.json");
	EXPECT_THAT(FindingsIn(folder), testing::IsEmpty());
	fs::remove_all(folder);
	// The files are deleted by now, so this template comes from what was loaded before.
	const auto named = Assets::Current().Get<BadgeView>("Named");
	EXPECT_EQ(named->Icon->Path(), "Named/Frame/Icon");
	EXPECT_FALSE(named->Ribbon) << "that one belongs to the view around it";
}

TEST(ViewsCheck, FindsNothingWrongWithTheGamesWindows)
{
	Context fresh;
	// Lines are kept from before the loading, so that its complaints are among them.
	std::vector<LogLine>& lines = Log::Current().KeepLines();
	Assets::Current().Load("content/localisation");
	Assets::Current().Load("content/windows");
	for (const LogLine& line : lines)
		ADD_FAILURE() << line.Message;

	auto check = [](const LocalizedString& text, const Component& part) {
		if (!text.Term().IsMissing() && text.ToString().empty())
			ADD_FAILURE() << part.Object().Path() << " says " << text.Term().View() << ", which has no text.";
	};
	const auto views = Assets::Current().Get<ViewsConfig>("Views");
	// Goes through each part of each listed view and picks the members that are localized strings.
	// The cast to const void* gives the start of the whole object, from which a member is then
	// located.
	for (const auto* list : {&views->Screens, &views->Popups, &views->Notifications, &views->Components})
		for (const auto& view : *list)
			for (Component* part : view->Object().FindAllInChildren<Component>())
				for (const Member& member : AllMembers(part->Kind()))
					if (member.Type == &ValueDescription<LocalizedString>::Info)
						check(*static_cast<const LocalizedString*>(member.In(dynamic_cast<const void*>(part))), *part);
}
