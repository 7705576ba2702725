#include "engine/preferences/SetAside.h"

#include <filesystem>

namespace rooftop {

std::string SetAside(const std::string& path)
{
	int number = 1;
	std::string other;
	do
		other = path + ".damaged-" + std::to_string(number++);
	while (std::filesystem::exists(other));

	// A database's log goes first: left alone it would be taken for the log of the next database.
	if (std::filesystem::exists(path + "-wal"))
		std::filesystem::rename(path + "-wal", other + "-wal");
	std::filesystem::rename(path, other);
	return other;
}

} // namespace rooftop
