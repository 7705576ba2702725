#include "engine/assets/Assets.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/Log.h"
#include "base/records/ContentReader.h"
#include "base/records/Json.h"
#include "engine/assets/ContentCheck.h"
#include "engine/localisation/Localization.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;
using namespace rooftop;

namespace {

struct Weapon : Polymorphic
{
	int Damage = 1;
};
DESCRIBE(Weapon, Damage)

struct Bow : Weapon
{
	float Range = 20;
};
DESCRIBE_DERIVED(Bow, Weapon, Range)

class Fighter : public Component
{
public:
	std::shared_ptr<const Weapon> Arms;
	Ref<Fighter> Friend;
	Ref<SceneObject> Hand;
	DESCRIBED(Fighter)
};
DESCRIBE_DERIVED(Fighter, Component, Arms, Friend, Hand)

// A plain record, whose circle of assets must not keep them alive.
struct Army
{
	std::shared_ptr<const Fighter> Template;
	std::shared_ptr<const Army> Enemy;
	int Size = 0;
	std::string Song;
	LayerMask Targets;
	List<Weapon> Arms = Empty;
	Owned<Weapon> Banner;
};
DESCRIBE(Army, Template, Enemy, Size, Song, Targets, Arms, Banner)

// Content that loads may still be poor.
const ContentCheck check([](const Assets& assets, const AssetLibrary&, ContentReader& reader) {
	if (auto red = assets.Find<Army>("Red"); red && red->Size == 0)
		reader.AddError(*red, "An army needs somebody.");
});

struct AssetsTest : testing::Test
{
	Context Fresh;
	fs::path Folder = fs::temp_directory_path() / ("rooftop-assets-" + std::to_string(getpid()));
	Assets& All = Assets::Current();

	~AssetsTest() override { fs::remove_all(Folder); }

	void Write(const std::string& file, const std::string& text)
	{
		fs::create_directories((Folder / file).parent_path());
		std::ofstream(Folder / file) << text;
	}

	// The errors without the folder's path.
	std::string Errors()
	{
		try
		{
			All.Load(Folder.string());
			return "";
		}
		catch (const SerializationException& error)
		{
			std::string text = error.what();
			std::string prefix = Folder.string() + "/";
			for (std::size_t at; (at = text.find(prefix)) != std::string::npos;)
				text.erase(at, prefix.size());
			return text;
		}
	}
};

} // namespace

TEST_F(AssetsTest, FindsWhatWasAuthoredByTypeAndName)
{
	Write("Engine.json", R"({ "$type": "EngineSettings", "Layers": ["Default", "Ship", "Enemy"] })");
	Write("weapons/Longbow.json", R"(// The best.
		{ "$type": "Bow", /* far */ "Damage": 7 })");
	Write("units/Archer.json", R"({
		"$type": "ObjectTemplate", "Layer": "Enemy", "Rotation": { "y": 90 },
		"Components": [{ "$type": "Fighter", "Arms": "Longbow", "Friend": "Squire", "Hand": "Arm/Hand" }],
		"Children": [
			{ "Name": "Arm", "Children": [{ "Name": "Hand", "Tag": "Grip" }] },
			{ "Name": "Squire", "Active": false, "Components": [{ "$type": "Fighter", "Friend": ".", "Arms": { "$type": "Bow" } }] }
		] })");
	Write("armies/Red.json", R"({ "$type": "Army", "Template": "Archer", "Enemy": "Blue" })");
	Write("armies/Blue/Blue.json", R"({ "$type": "Army", "Size": 300 })");
	Write("armies/Blue/Art.json", R"({ "Song": "La", "Enemy": "Red", "Targets": "Ship, Enemy" })");
	Write("build-number.txt", "17");
	Write("localisation/English.json", R"({ "hello": "Hello" })");
	std::vector<LogLine>& logged = Log::Current().KeepLines();
	ASSERT_EQ(Errors(), "");
	ASSERT_EQ(logged.size(), 1u);
	EXPECT_THAT(logged[0].Message, testing::EndsWith("Red.json:1: An army needs somebody."));

	auto blue = All.Get<Army>("Blue");
	EXPECT_EQ(blue->Size, 300);
	EXPECT_EQ(blue->Song, "La");
	EXPECT_EQ(blue->Enemy->Enemy, blue);
	EXPECT_EQ(blue->Targets, Layers::Current().Mask({"Enemy", "Ship"}));
	EXPECT_EQ(All.Find<Weapon>("Longbow")->Damage, 7);
	EXPECT_EQ(All.Find<Bow>("Archer"), nullptr);
	EXPECT_EQ(*All.FindText("build-number"), "17");
	EXPECT_EQ(Localization::Current().Translate(LocalizationId("hello")), "Hello");

	const Fighter& archer = *blue->Enemy->Template;
	EXPECT_EQ(All.Find<SceneObject>("Archer").get(), &archer.Object());
	EXPECT_EQ(archer.Arms, All.Find<Weapon>("Longbow"));
	Fighter& copy = Scenes::Current().Instantiate(archer);
	EXPECT_EQ(copy.Object().Name(), "Archer(Clone)");
	EXPECT_EQ(copy.Object().Forward(), Vector3::Right);
	EXPECT_EQ(copy.Arms, archer.Arms);
	EXPECT_EQ(copy.Friend->Friend.Get(), &copy);
	EXPECT_FALSE(copy.Friend->Object().IsActive());
	EXPECT_EQ(copy.Hand->Path(), "Archer(Clone)/Arm/Hand");
	EXPECT_EQ(copy.Hand->Tag(), ObjectTag("Grip"));
	EXPECT_EQ(copy.Hand->Layer(), Layers::Current().Find("Enemy")) << "children stand on their parent's layer";
}

TEST_F(AssetsTest, WhatIsLikeAnotherSaysOnlyWhatDiffers)
{
	Write("Blue.json", R"({ "$type": "Army", "$like": "Red", "Song": "La", "Banner": { "Damage": 8 } })");
	Write("Green.json", R"(// { of both }
		{ "$type": "Army", "$like": "Blue", "Enemy": "Blue", "Arms": [{ "Damage": 2 }] })");
	Write("Red.json", R"({ "$type": "Army", "Size": 300, "Enemy": "Green", "Song": "Lo", "Arms": [{}, { "Damage": 5 }],
		"Banner": { "$type": "Bow", "Range": 3 } })");
	ASSERT_EQ(Errors(), "");
	auto red = All.Get<Army>("Red"), blue = All.Get<Army>("Blue"), green = All.Get<Army>("Green");
	EXPECT_EQ(blue->Size, 300);
	EXPECT_EQ(blue->Song, "La");
	EXPECT_EQ(blue->Enemy, green);
	EXPECT_EQ(blue->Arms[1].Damage, 5);
	EXPECT_EQ(WriteDocument(*blue->Banner), R"({"Range":3.0,"Damage":8})");
	EXPECT_EQ(green->Size, 300);
	EXPECT_EQ(green->Song, "La");
	EXPECT_EQ(green->Enemy, blue);
	EXPECT_EQ(green->Arms.Count(), 1);
	EXPECT_EQ(red->Song, "Lo");
	EXPECT_EQ(red->Banner->Damage, 1);
}

TEST_F(AssetsTest, ATemplateStandsInOthersWhichSayOnlyWhatDiffers)
{
	Write("Pair.json", R"({ "$type": "ObjectTemplate",
		"Components": [{ "$type": "Fighter", "Friend": "Right", "Hand": "Left/Hand" }],
		"Children": [{ "Name": "Left", "Like": "Archer" },
			{ "Name": "Right", "Like": "Archer", "Components": [{ "$type": "Fighter", "Friend": "Left" }],
				"Children": [{ "Name": "Hat" }] }] })");
	Write("Archer.json", R"({ "$type": "ObjectTemplate",
		"Components": [{ "$type": "Fighter", "Arms": "Longbow", "Hand": "Hand", "Friend": "Squire" }],
		"Children": [{ "Name": "Hand" }, { "Like": "Squire" }] })");
	Write("Squire.json", R"({ "$type": "ObjectTemplate", "Components": [{ "$type": "Fighter", "Friend": "." }] })");
	Write("Longbow.json", R"({ "$type": "Bow" })");
	Write("Street.json", R"({ "$type": "SceneTemplate", "Objects": [{ "Like": "Pair", "Position": { "x": 3 } }] })");
	ASSERT_EQ(Errors(), "");

	const SceneObject& street = *All.GetScene("Street");
	const Fighter& pair = *street.FindChild("Pair")->Find<Fighter>();
	EXPECT_EQ(pair.Object().LocalPosition().x, 3);
	EXPECT_EQ(pair.Hand->Path(), "Street/Pair/Left/Hand");
	const Fighter& left = *street.FindChild("Pair/Left")->Find<Fighter>();
	EXPECT_EQ(left.Arms, All.Find<Weapon>("Longbow"));
	EXPECT_EQ(left.Hand, pair.Hand);
	EXPECT_EQ(left.Friend->Friend->Object().Path(), "Street/Pair/Left/Squire");
	EXPECT_EQ(pair.Friend->Object().ChildCount(), 3);
	EXPECT_EQ(pair.Friend->Arms, nullptr) << "its own component counts instead";
	EXPECT_EQ(pair.Friend->Friend.Get(), &left);
}

TEST_F(AssetsTest, TellsAllErrorsOfAllFilesAtOnce)
{
	Write("a/Black.json", R"({ "$type": "Army", "$like": "White" })");
	Write("a/White.json", R"({ "$type": "Army", "$like": "Black", "Sise": 1 })");
	Write("a/Cannon.json", R"({ "$type": "Cannon" })");
	Write("Engine.json", R"({ "$type": "EngineSettings", "Scenes": ["City"] })");
	Write("a/Green.json", R"({ "$type": "Army", "Targets": "Default, Fog" })");
	Write("a/Longbow.json", R"({ "$type": "Bow", "Damge": 7 })");
	Write("a/Red.json", "{ \"$type\": \"Army\",\n \"Template\": \"Archer\",\n \"Enemy\": \"Grey\" }");
	Write("b/Archer.json", R"({ "$type": "ObjectTemplate", "Layer": "Sky", "Components": [
		{ "$type": "Fighter", "Friend": "Arm", "Hand": "Hand" }],
		"Children": [{ "Name": "Arm" }] })");
	Write("b/Longbow.json", R"({ "$type": "Bow" })");
	Write("b/Egg.json", R"({ "$type": "ObjectTemplate", "Children": [{ "Like": "Hen" }] })");
	Write("b/Hen.json", R"({ "$type": "ObjectTemplate", "Children": [{ "Like": "Egg" }, { "Like": "Cock" }] })");
	Write("b/Nameless.json", R"({ "Size": 1 })");
	EXPECT_EQ(Errors(),
		"Engine.json:1: Scenes[0]: There is no scene of this name.\n"
		"a/Green.json:1: Targets: There is no layer named \"Fog\".\n"
		"a/Longbow.json:1: Damge: Bow has no member of this name.\n"
		"a/Red.json:3: Enemy: There is no Army named \"Grey\".\n"
		"b/Archer.json:1: Layer: There is no layer named \"Sky\".\n"
		"b/Archer.json:2: Components[0].Friend: \"Arm\" has no Fighter.\n"
		"b/Archer.json:2: Components[0].Hand: There is no object \"Hand\" in the template.\n"
		"b/Hen.json:1: Children[0].Like: There is no template named \"Egg\" that it can be like.\n"
		"b/Hen.json:1: Children[1].Like: There is no template named \"Cock\" that it can be like.\n"
		"b/Longbow.json:1: There is another one of this name: a/Longbow.json.\n"
		"a/Cannon.json:1: $type: Can't resolve type for assemblyName:, typeName:Cannon\n"
		"b/Nameless.json:1: Asset can't be made. \"$type\" must stand first and name a kind of it.\n"
		"a/Black.json:1: There is no Army named \"White\" that it can be like.\n"
		"a/White.json:1: Sise: Army has no member of this name.");
	EXPECT_THROW(All.Get<Army>("Green"), ConfigurationException);
}
