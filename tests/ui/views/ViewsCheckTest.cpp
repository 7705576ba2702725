#include "base/Context.h"
#include "base/Log.h"
#include "engine/assets/Assets.h"
#include "engine/localisation/LocalizedString.h"
#include "engine/scene/SceneObject.h"
#include "ui/core/View.h"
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

DESCRIBE_DERIVED(BadgeView, ViewBase, Icon, (Ribbon, Optional))

TEST(ViewsCheck, FindsTemplatesThatLackAPart)
{
	Context fresh;
	fs::path folder = fs::temp_directory_path() / ("rooftop-views-" + std::to_string(getpid()));
	fs::create_directories(folder);
	std::ofstream(folder / "Whole.json")
		<< R"({ "$type": "ObjectTemplate", "Components": [{ "$type": "BadgeView", "Icon": "." }] })";
	std::ofstream(folder / "Named.json")
		<< R"({ "$type": "ObjectTemplate", "Components": [{ "$type": "BadgeView" }], "Children": [
			{ "Name": "Inner", "Like": "Whole", "Children": [{ "Name": "Ribbon" }] },
			{ "Name": "Frame", "Children": [{ "Name": "Icon" }] }] })";
	std::ofstream(folder / "Panel.json")
		<< R"({ "$type": "ObjectTemplate", "Children": [
			{ "Name": "Badge", "Components": [{ "$type": "BadgeView" }] },
			{ "Name": "List", "Components": [{ "$type": "ScrollView" }, { "$type": "Slider" }] }] })";

	std::vector<LogLine>& lines = Log::Current().KeepLines();
	Assets::Current().Load(folder.string());
	fs::remove_all(folder);
	const auto named = Assets::Current().Get<BadgeView>("Named");
	EXPECT_EQ(named->Icon->Path(), "Named/Frame/Icon");
	EXPECT_FALSE(named->Ribbon) << "that one belongs to the view around it";
	ASSERT_EQ(lines.size(), 2u);
	EXPECT_EQ(lines[0].Message,
		(folder / "Panel.json").string() + ":1: Panel/Badge lacks parts of its BadgeView: Icon.");
	EXPECT_THAT(lines[1].Message, testing::EndsWith("Panel/List lacks parts of its ScrollView: Content."));
}

TEST(ViewsCheck, FindsNothingWrongWithTheGamesWindows)
{
	Context fresh;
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
	for (const auto* list : {&views->Screens, &views->Popups, &views->Notifications, &views->Components})
		for (const auto& view : *list)
			for (Component* part : view->Object().FindAllInChildren<Component>())
				for (const Member& member : AllMembers(part->Kind()))
					if (member.Type == &ValueDescription<LocalizedString>::Info)
						check(*static_cast<const LocalizedString*>(member.In(dynamic_cast<const void*>(part))), *part);
}
