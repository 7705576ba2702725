/*
 * Returns the setting as it stands, without a look at the disk; only if there is none are the
 * folders from the program upwards searched.
 */
#include "engine/assets/ContentFolder.h"

#include "base/Errors.h"

#include <cstdlib>
#include <filesystem>

namespace fs = std::filesystem;

namespace rooftop {

std::string FindContentFolder()
{
	if (const char* setting = std::getenv("ROOFTOP_CONTENT"))
		return setting;
	const fs::path program = fs::read_symlink("/proc/self/exe");
	// For /opt/game/bin/play this tries /opt/game/bin, /opt/game and /opt, but not the root.
	for (fs::path folder = program.parent_path(); folder != folder.root_path(); folder = folder.parent_path())
		if (fs::is_directory(folder / "content"))
			return (folder / "content").string();
	throw ConfigurationException("There is no folder \"content\" beside or above " + program.string() + ".");
}

} // namespace rooftop
