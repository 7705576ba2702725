/*
 * A command line tool that bakes navigation meshes, volumes, floors and cubes, and turns web
 * handles in content files. Run picks the job by the number of arguments and the switch. The scene
 * jobs start an Engine, work on the scene in memory and write the result to a file beside it,
 * named after the scene. Errors travel as exceptions up to main, which prints them and returns 1.
 */
#include "app/bake/SceneTools.h"
#include "base/Errors.h"
#include "base/records/Json.h"
#include "base/records/JsonPlace.h"
#include "base/text/NumberText.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/ContentFolder.h"
#include "engine/navigation/NavigationBaker.h"
#include "engine/rendering/Mesh.h"
#include "engine/scene/Scenes.h"
#include "game/skills/WrongWebHandles.h"

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iterator>

namespace fs = std::filesystem;

namespace {

using namespace rooftop;

// Printed for --help, and also the error text when the arguments fit no job.
constexpr const char* Help = R"(Makes anew what is baked of a scene. What is made lies beside it.

  City                                                its navigation mesh, when what stands in it has changed
  City --volumes <object> <rows> <columns> <layers>   CityVolumes: tiles this house, or the houses below this object
  City --floors <object>                              CityFloors: a slab below each of those houses
  City --volumes, City --floors                       remove them from all houses
  --handles                                           turns web handles that lie across, in whatever file they stand
  --cube <file> <length> <width> <height>             a mesh
)";

// Searches the content folder with its subfolders for the scene's file and takes the first hit.
// "City" and "Volumes" give CityVolumes.json in the folder of City.json; that file needn't exist
// yet.
fs::path FindFileBeside(const std::string& scene, const std::string& what)
{
	for (const fs::directory_entry& entry : fs::recursive_directory_iterator(FindContentFolder()))
		if (entry.path().filename() == scene + ".json")
			return entry.path().parent_path() / (scene + what + ".json");
	throw ConfigurationException("There is no scene named \"" + scene + "\".");
}

std::string Read(const fs::path& path)
{
	std::ifstream file(path);
	return {std::istreambuf_iterator<char>(file), {}};
}

void Write(const std::string& text, const fs::path& path)
{
	std::ofstream file(path);
	file << text;
	// Streams don't throw by default, so this check catches a file that didn't open as well as a
	// failed write.
	if (!file.flush())
		throw Exception("Can't write " + path.string() + ".");
}

// Writes one line for each tile, so that a change of the scene changes few lines.
void Write(const NavigationMesh& mesh, const fs::path& path)
{
	std::string text = "{\n\t\"$type\": \"NavigationMesh\",\n\t\"Tiles\": [";
	// The first tile gets a line break alone and the later ones a comma before it, so no comma is
	// left at the end.
	const char* separator = "\n\t\t";
	for (const NavigationTile& tile : mesh.Tiles)
	{
		text += separator + WriteDocument(tile);
		separator = ",\n\t\t";
	}
	Write(text + "\n\t]\n}\n", path);
}

void Bake(const std::string& scene)
{
	const fs::path path = FindFileBeside(scene, "Navigation");
	// Remembered before the placeholder is written, because afterwards the file exists in both
	// cases.
	const bool isFirst = !fs::exists(path);
	if (isFirst)
		Write(NavigationMesh(), path); // the scene may name it already
	// Declared outside the try, so the mesh outlives the engine, which ends with that block.
	NavigationMesh mesh;
	try
	{
		Engine engine;
		mesh = NavigationBaker(*Assets::Current().GetScene(scene)).Bake();
	}
	catch (...)
	{
		// Only a placeholder made here is removed. A mesh from an earlier run stays as it was,
		// since it is overwritten only after baking succeeds.
		if (isFirst)
			fs::remove(path);
		throw;
	}
	Write(mesh, path);
	std::printf("%s: %d tiles, %.0f KB\n", path.c_str(), mesh.Tiles.Count(), fs::file_size(path) / 1000.0);
}

// Opens a copy of the scene in which nothing runs.
SceneObject& OpenScene(const std::string& name)
{
	return Scenes::Current().Instantiate(*Assets::Current().GetScene(name), {.IsActive = false});
}

// Places what was baked for other houses before.
void OpenTemplate(const std::string& name, SceneObject& scene)
{
	// Before the first run there is no template, and nothing is placed. What is placed hangs below
	// the scene, so the generators can replace the parts of their houses and the rest is written
	// again.
	if (const auto baked = Assets::Current().Find<SceneObject>(name))
		Scenes::Current().Instantiate(*baked, {.Parent = &scene});
}

SceneObject& FindHouses(const SceneObject& scene, const std::string& name)
{
	if (SceneObject* houses = scene.FindChild(name))
		return *houses;
	throw ArgumentException("The scene has no object " + name + ".", "arguments");
}

// `told` holds the scene, the tool, and what that needs.
void BakeVolumes(const std::vector<std::string>& told)
{
	const Engine engine;
	SceneObject& scene = OpenScene(told[0]);
	// Clears what the scene already contains before the template is opened; otherwise the same
	// volumes could be written twice. Without further arguments no template follows, so an empty
	// one is written, which removes the volumes of all houses.
	RemoveVolumes(scene);
	if (told.size() > 2)
	{
		OpenTemplate(told[0] + "Volumes", scene);
		// Run lets through 2 or 6 arguments, so indices up to 5 exist here. "City --volumes Tower
		// 4 3 2" tiles Tower in 4 rows, 3 columns and 2 layers.
		GenerateVolumesInHouses(
			FindHouses(scene, told[2]), ParseNumber<int>(told[3]), ParseNumber<int>(told[4]), ParseNumber<int>(told[5]));
	}
	Write(WriteVolumes(scene), FindFileBeside(told[0], "Volumes"));
}

void BakeFloors(const std::vector<std::string>& told)
{
	const Engine engine;
	SceneObject& scene = OpenScene(told[0]);
	RemoveFloors(scene);
	if (told.size() > 2)
	{
		OpenTemplate(told[0] + "Floors", scene);
		GenerateFloors(FindHouses(scene, told[2]));
	}
	Write(WriteFloors(scene), FindFileBeside(told[0], "Floors"));
}

void WriteCube(const std::vector<std::string>& told)
{
	// Keeps a mistyped path from overwriting other content. The value found is raw JSON text,
	// hence the quotes in the comparison.
	if (fs::exists(told[1]) && FindJsonValue(Read(told[1]), "$type") != "\"Mesh\"")
		throw Exception(told[1] + " is no mesh, and stays as it is.");
	const Mesh cube = CreateCube(ParseNumber<float>(told[2]), ParseNumber<float>(told[3]), ParseNumber<float>(told[4]));
	// Dropping the document's opening brace lets the type go in front of its other fields.
	Write("{ \"$type\": \"Mesh\", " + WriteDocument(cube).substr(1) + "\n", told[1]);
}

// Found while the content is loaded, since nobody knows its files later.
std::vector<WrongWebHandle> wrongHandles;
// Defined after the list it fills, since objects in one source file are constructed in order.
const ContentCheck findWrongHandles(
	[](const Assets&, const AssetLibrary& loaded, ContentReader&) { wrongHandles = FindWrongWebHandles(loaded); });

void TurnWebHandles()
{
	// Loading the content fills wrongHandles, so the engine has to come before the loop.
	const Engine engine;
	for (const WrongWebHandle& handle : wrongHandles)
	{
		// The file is read anew for each handle. With two handles in one file, the second pass
		// keeps what the first wrote.
		Write(TurnWebHandle(Read(handle.File), handle), handle.File);
		std::printf("%s: %s\n", handle.File.c_str(), handle.Path.c_str());
	}
}

void Run(const std::vector<std::string>& told)
{
	const std::size_t count = told.size();
	// Each branch tests the count before it touches told[0] or told[1], so a call without
	// arguments falls through to the help text.
	if (count == 1 && told[0] == "--handles")
		TurnWebHandles();
	else if (count == 5 && told[0] == "--cube")
		WriteCube(told);
	else if ((count == 2 || count == 6) && told[1] == "--volumes")
		BakeVolumes(told);
	else if ((count == 2 || count == 3) && told[1] == "--floors")
		BakeFloors(told);
	else if (count == 1 && !told[0].starts_with("--"))
		Bake(told[0]);
	else if (count == 1 && told[0] == "--help")
		std::printf("%s", Help);
	else
		throw Exception(Help);
}

} // namespace

int main(int count, char** arguments)
{
	try
	{
		// Leaves out the program's own name, so told[0] is the first real argument.
		Run({arguments + 1, arguments + count});
		return 0;
	}
	catch (const std::exception& error)
	{
		std::fprintf(stderr, "%s\n", error.what());
		return 1;
	}
}
