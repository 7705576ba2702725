#include "engine/preferences/FolderLock.h"

#include <cerrno>
#include <fcntl.h>
#include <filesystem>
#include <sys/file.h>
#include <unistd.h>

namespace rooftop {

namespace {

std::string heldByRun;

int OpenFolder(const std::string& folder)
{
	std::error_code ignored;
	std::filesystem::create_directories(folder, ignored); // or two games that begin in it at once would both be the first
	return open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
}

} // namespace

// Some disks know no locks. There nobody is kept from playing.
FolderLock::FolderLock(const std::string& folder, Span span)
	: _folder(OpenFolder(folder)),
	  _isTaken(folder != heldByRun && _folder >= 0 && flock(_folder, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK)
{
	if (span == Span::Run && !_isTaken)
		heldByRun = folder;
}

FolderLock::~FolderLock()
{
	if (_folder >= 0)
		close(_folder);
}

} // namespace rooftop
