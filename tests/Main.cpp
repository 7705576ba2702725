#include <gmock/gmock.h>

#include <filesystem>

namespace fs = std::filesystem;

// Tests read the project's files by their paths in it, wherever they are called from.
int main(int count, char** arguments)
{
	testing::InitGoogleMock(&count, arguments);
	fs::path project = fs::read_symlink("/proc/self/exe").parent_path();
	while (!fs::exists(project / "ARCHITECTURE.md") && project.has_relative_path())
		project = project.parent_path();
	fs::current_path(project);
	return RUN_ALL_TESTS();
}
