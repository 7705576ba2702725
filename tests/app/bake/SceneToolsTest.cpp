/*
 * Checks the tools that fill houses with volumes, give them floors and turn web handles written
 * along the wrong axis. The first two change objects in the current scene, and their written text
 * is loaded again as content to prove that it can be read. The handles are found by a content
 * check during loading and corrected in the text itself.
 */
#include "app/bake/SceneTools.h"

#include "base/Errors.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Scenes.h"
#include "game/skills/WrongWebHandles.h"

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;
using namespace rooftop;
using testing::ElementsAre;

namespace {

// Replaced each time the content check runs, so it describes the latest load.
std::vector<WrongWebHandle> across;
const ContentCheck collectAcross(
	[](const Assets&, const AssetLibrary& loaded, ContentReader&) { across = FindWrongWebHandles(loaded); });

struct SceneToolsTest : testing::Test
{
	~SceneToolsTest() override { fs::remove_all(Folder); }

	// The box is 4 high and centred at y = 2, so a house stands on y = 0.
	static SceneObject& AddHouse(std::string name, SceneObject& parent, float x = 20)
	{
		SceneObject& house = Scenes::Current().Create(std::move(name), &parent);
		house.SetPosition({x, 2, 0});
		house.Add<BoxCollider>().Size = Vector3{10, 4, 6};
		return house;
	}

	// As content of a file of that name.
	void Load(const std::string& name, const std::string& text) const
	{
		fs::create_directories(Folder);
		std::ofstream(Folder / (name + ".json")) << text;
		Assets::Current().Load(Folder.string());
		// Removed at once, so that the next load finds just its own file. The destructor cleans up
		// if loading throws.
		fs::remove_all(Folder);
	}

	// The process number keeps test processes that run at the same time out of each other's
	// folder.
	const fs::path Folder = fs::temp_directory_path() / ("rooftop-tools-" + std::to_string(getpid()));
	rooftop::Engine Engine;
	SceneObject& Houses = Scenes::Current().Create("Houses");
	SceneObject& Bank = AddHouse("Bank", Houses);
};

} // namespace

TEST_F(SceneToolsTest, HousesAreFilledWithVolumes)
{
	SceneObject& shop = Scenes::Current().Create("Shop", &Houses);
	const SceneObject& wall = AddHouse("FrontWall", shop, 40);
	// 2 along x, 3 along z and 1 in height make 6 volumes of 10/2 by 4/1 by 6/3. The wall inside
	// the shop is filled too, so nested houses count.
	GenerateVolumesInHouses(Houses, 2, 3, 1);
	EXPECT_EQ(wall.ChildCount(), 6);
	std::vector<Vector3> places;
	for (const SceneObject& volume : Bank.Children())
	{
		places.push_back(volume.LocalPosition());
		EXPECT_EQ(volume.Find<BoxCollider>()->Size, Vector3(5, 4, 2));
	}
	// Centres lie at half a volume from the edges, with x running fastest.
	EXPECT_THAT(places, ElementsAre(Vector3{-2.5f, 0, -2}, Vector3{2.5f, 0, -2}, Vector3{-2.5f, 0, 0}, Vector3{2.5f, 0, 0},
							Vector3{-2.5f, 0, 2}, Vector3{2.5f, 0, 2}));

	Load("BankVolumes", WriteVolumes(Houses));
	const auto written = Assets::Current().Get<SceneObject>("BankVolumes");
	EXPECT_EQ(written->ChildCount(), 12);
	// Written places are the world's and no longer the house's: 20 - 2.5 = 17.5 for the bank's
	// first volume.
	EXPECT_EQ(written->Children().begin().operator*().Position(), Vector3(17.5f, 2, -2));

	GenerateVolumesInHouses(Bank, 1, 1, 1);
	EXPECT_EQ(Bank.ChildCount(), 1) << "in place of the others";
	EXPECT_EQ(wall.ChildCount(), 6);

	RemoveVolumes(Houses);
	EXPECT_EQ(Bank.ChildCount() + wall.ChildCount(), 0);
	// The tree has neither a collider to fill nor children to search.
	Scenes::Current().Create("Tree", &Houses);
	EXPECT_THROW(GenerateVolumesInHouses(Houses, 1, 1, 1), InvalidOperationException);
}

TEST_F(SceneToolsTest, HousesGetFloors)
{
	AddHouse("Hotel", Houses, 40).SetRotation(Quaternion::FromEuler({0, 90, 0}));
	GenerateFloors(Houses);
	const SceneObject* floor = Houses.FindChild("Hotel/floor_clone_1");
	ASSERT_TRUE(floor);
	// The house's centre is at 2 and half its height is 2, which puts the floor at 0. It stays
	// unturned although the hotel is turned by 90 degrees.
	EXPECT_EQ(floor->Position(), Vector3(40, 0, 0)) << "at its foot";
	EXPECT_EQ(floor->Rotation(), Quaternion::Identity);
	EXPECT_EQ(floor->LocalScale(), Vector3(0.97f, 0.01f, 0.97f));
	Load("Floors", WriteFloors(Houses));
	EXPECT_EQ(Assets::Current().Get<SceneObject>("Floors")->ChildCount(), 2);
	RemoveFloors(Houses);
	EXPECT_EQ(Bank.ChildCount(), 0);
}

TEST_F(SceneToolsTest, WebHandlesAreTurnedWhereTheyAreWritten)
{
	std::string text = R"({
	"$type": "ObjectTemplate",
	"Children": [
		{ "Name": "Right", "Scale": { "x": 3 }, "Components": [{ "$type": "WebHandle" }] },
		{ "Name": "Long", "Scale": { "x": 1, "y": 1, "z": 3 }, "Components": [{ "$type": "WebHandle" }] }, // as the roof
		{ "Name": "Ball", "Scale": { "x": 1, "y": 1, "z": 3 }, "Components": [{ "$type": "SphereCollider" }, { "$type": "WebHandle" }] },
		{
			"Name": "West",
			"Children": [{ "Name": "Edge", "Rotation": { "y": 90 }, "Scale": { "x": 2, "y": 1, "z": 4 }, "Components": [{ "$type": "WebHandle" }] }]
		}
	]
})";
	Load("Edges", text);
	std::vector<std::string> findings = ContentCheck::Findings();
	ASSERT_THAT(findings, testing::SizeIs(2));
	EXPECT_THAT(findings[0], testing::HasSubstr("Edges.json:5: Children[1].Scale: Heroes perch along a web handle's x"));
	// Each turn works on the text left by the one before.
	for (const WrongWebHandle& handle : across)
		text = TurnWebHandle(text, handle);
	// Turning swaps the x and z scales and takes 90 degrees off y: 0 becomes 270 here, and 90
	// becomes 0 for the edge below.
	EXPECT_THAT(text, testing::HasSubstr(R"("Long", "Scale": { "x": 3, "y": 1, "z": 1 }, "Rotation": { "x": 0, "y": 270, "z": 0 }, "Comp)"));
	EXPECT_THAT(text, testing::HasSubstr(R"("Edge", "Rotation": { "x": 0, "y": 0, "z": 0 }, "Scale": { "x": 4, "y": 1, "z": 2 }, "Comp)"));
	EXPECT_THAT(text, testing::HasSubstr("}] }, // as the roof\n"));
}
