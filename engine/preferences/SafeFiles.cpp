#include "engine/preferences/SafeFiles.h"

#include "base/Errors.h"

#include <cerrno>
#include <cstdio>
#include <fcntl.h>
#include <filesystem>
#include <sys/stat.h>
#include <system_error>
#include <unistd.h>

namespace rooftop {

namespace {

std::string LastError() { return std::error_code(errno, std::generic_category()).message(); }

void Check(bool isDone, const std::string& path)
{
	if (!isDone)
		throw Exception(path + " can't be written: " + LastError());
}

} // namespace

void MakePrivate(const std::string& path)
{
	const int file = open(path.c_str(), O_CREAT | O_RDWR | O_CLOEXEC, S_IRUSR | S_IWUSR);
	Check(file >= 0, path);
	fchmod(file, S_IRUSR | S_IWUSR); // of older games; fails where the file is somebody else's, who then decides
	close(file);
}

void MoveInto(const std::string& path, const std::string& wholeFile)
{
	Check(std::rename(wholeFile.c_str(), path.c_str()) == 0, path);
	const int folder = open(std::filesystem::path(path).parent_path().c_str(), O_RDONLY | O_CLOEXEC);
	Check(folder >= 0, path);
	fsync(folder);
	close(folder);
}

std::string FindObstacle(const std::string& path)
{
	const int file = open(path.c_str(), O_RDONLY | O_NONBLOCK | O_CLOEXEC);
	if (file < 0)
		return errno == ENOENT || errno == ENOTDIR ? "" : path + " can't be opened: " + LastError();
	close(file);
	return "";
}

void SetAside(const std::string& path)
{
	int number = 1;
	auto other = [&] { return path + ".damaged-" + std::to_string(number); };
	while (std::filesystem::exists(other()))
		++number;

	// A database's log goes first: left alone it would be taken for the log of the next database.
	if (std::filesystem::exists(path + "-wal"))
		std::filesystem::rename(path + "-wal", other() + "-wal");
	if (std::filesystem::exists(path))
		std::filesystem::rename(path, other());
}

} // namespace rooftop
