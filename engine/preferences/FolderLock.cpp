#include "engine/preferences/FolderLock.h"

#include <cerrno>
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

namespace rooftop {

namespace {
std::string heldByRun;
}

// Some disks know no locks. There nobody is kept from playing.
FolderLock::FolderLock(const std::string& folder, Span span)
	: _folder(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)),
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
