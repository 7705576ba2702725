#include "base/Errors.h"
#include "base/records/Json.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentFolder.h"
#include "engine/navigation/NavigationBaker.h"

#include <cstdio>
#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;

namespace {

using namespace rooftop;

// Beside the scene.
fs::path FindMeshFile(const std::string& scene)
{
	for (const fs::directory_entry& entry : fs::recursive_directory_iterator(FindContentFolder()))
		if (entry.path().filename() == scene + ".json")
			return entry.path().parent_path() / (scene + "Navigation.json");
	throw ConfigurationException("There is no scene named \"" + scene + "\".");
}

// A line a tile, so that a change of the scene changes few lines.
void Write(const NavigationMesh& mesh, const fs::path& path)
{
	std::ofstream file(path);
	file << "{\n\t\"$type\": \"NavigationMesh\",\n\t\"Tiles\": [";
	const char* separator = "\n\t\t";
	for (const NavigationTile& tile : mesh.Tiles)
	{
		file << separator << WriteDocument(tile);
		separator = ",\n\t\t";
	}
	file << "\n\t]\n}\n";
	if (!file.flush())
		throw Exception("Can't write " + path.string() + ".");
}

void Bake(const std::string& scene)
{
	const fs::path path = FindMeshFile(scene);
	const bool isFirst = !fs::exists(path);
	if (isFirst)
		Write({}, path); // the scene may name it already
	NavigationMesh mesh;
	try
	{
		Engine engine;
		mesh = NavigationBaker(*Assets::Current().GetScene(scene)).Bake();
	}
	catch (...)
	{
		if (isFirst)
			fs::remove(path);
		throw;
	}
	Write(mesh, path);
	std::printf("%s: %d tiles, %.0f KB\n", path.c_str(), mesh.Tiles.Count(), fs::file_size(path) / 1000.0);
}

} // namespace

int main(int count, char** arguments)
{
	try
	{
		if (count != 2)
			throw Exception("Which scene? For example: ./bake Street");
		Bake(arguments[1]);
		return 0;
	}
	catch (const std::exception& error)
	{
		std::fprintf(stderr, "%s\n", error.what());
		return 1;
	}
}
