/*
 * Keeps snapshots as files in a folder of the game's data. Save writes the converted text under a
 * name made of product, version and time, CacheKeys lists what is there, and Get reads a snapshot
 * by a listed key. A file saved after the last CacheKeys is therefore not found until it runs
 * again. Trouble in writing or opening a file is logged, while a text that can't be converted
 * throws the converter's FormatException.
 */
#include "app/testing/snapshots/GameSnapshotIO.h"

#include "app/testing/snapshots/GameSnapshotConverter.h"
#include "base/text/Format.h"
#include "base/time/DateTime.h"
#include "engine/phone/IDevice.h"
#include "engine/preferences/DataFolder.h"
#include "studio/DevLogs.h"

#include <algorithm>
#include <fstream>
#include <iterator>

namespace rooftop {

namespace {

namespace fs = std::filesystem;

std::string FileName(std::string_view key) { return Format("{0}.{1}", key, GameSnapshotIO::SnapshotType); }

std::string WithoutType(std::string name)
{
	// An empty key leaves just the dot and the type.
	const std::string type = FileName("");
	for (std::size_t place; (place = name.find(type)) != std::string::npos;)
		name.erase(place, type.size());
	return name;
}

} // namespace

fs::path GameSnapshotIO::SnapshotsPath()
{
	const fs::path folder = DataFolder::Current().Path;
	// An empty path means that nothing can be kept. It is passed on as it is, since adding to it
	// would give a folder relative to wherever the game runs.
	return folder.empty() ? folder : folder / "GameSnapshots";
}

std::string GameSnapshotIO::GetName()
{
	const DeviceFacts& game = IDevice::Current().Facts();
	const DateTime now = DateTime::Now();
	// The day stands before the month: the 5th of March at 9:07:02 ends in (05_03)_(09_07_02).
	return Format("{0}_v{1}_({2:00}_{3:00})_({4:00}_{5:00}_{6:00})", game.ProductName, game.Version, now.Day(), now.Month(),
		now.Hour(), now.Minute(), now.Second());
}

bool GameSnapshotIO::CanSave() const
{
	std::error_code error;
	// Names change by the second, so after a save this is false until the next second begins.
	return !SnapshotsPath().empty() && !fs::exists(SnapshotsPath() / FileName(GetName()), error);
}

void GameSnapshotIO::Save(const GameSnapshot& snapshot) const
{
	const fs::path folder = SnapshotsPath();
	if (folder.empty())
		return DevLogs::LogError("The snapshot is lost: this game has no folder where anything is kept.");
	// The name is made once, so the check, the writing and the messages mean the same file even if
	// the second changes meanwhile.
	const fs::path path = folder / FileName(GetName());
	std::error_code error;
	// A failure isn't looked at here, since the file then can't be written either, and that is
	// told below.
	fs::create_directories(folder, error);
	if (fs::exists(path, error))
		return DevLogs::LogError(Format("The snapshot is lost: there is another one of this second, {0}.", path.string()));
	std::ofstream file(path, std::ios::binary);
	file << GameSnapshotConverter::Convert(snapshot);
	// Closing writes out what is still buffered, so the file is judged only afterwards. A
	// half-written one is removed, or CacheKeys would list it.
	if (file.close(); !file)
	{
		fs::remove(path, error);
		DevLogs::LogError(Format("The snapshot is lost: {0} can't be written.", path.string()));
	}
	else
		DevLogs::Log(Format("The snapshot is kept in {0}.", path.string()));
}

void GameSnapshotIO::CacheKeys()
{
	_keys.clear();
	std::error_code error;
	// With the error code a missing folder gives an empty list and not an exception.
	for (const fs::directory_entry& file : fs::directory_iterator(SnapshotsPath(), error))
		if (file.path().extension() == FileName("") && file.is_regular_file(error))
			_keys.push_back(WithoutType(file.path().filename().string()));
	// A folder is listed in no particular order.
	std::ranges::sort(_keys);
}

std::optional<GameSnapshot> GameSnapshotIO::Get(std::string_view key) const
{
	if (!std::ranges::count(_keys, key))
		return std::nullopt;
	const fs::path path = SnapshotsPath() / FileName(key);
	std::ifstream file(path, std::ios::binary);
	const std::string text{std::istreambuf_iterator<char>(file), {}};
	// The file may have gone since its key was listed.
	if (file.bad() || !file.is_open())
	{
		DevLogs::LogError(Format("The snapshot {0} can't be read.", path.string()));
		return std::nullopt;
	}
	return GameSnapshotConverter::Convert(text, "");
}

} // namespace rooftop
