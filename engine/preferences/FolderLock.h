#pragma once

#include <string>

namespace rooftop {

// Of several games in one folder the first one holds it. The system lets go when that game ends, however it does.
class FolderLock
{
public:
	enum class Span
	{
		Game,
		Run, // of the program, whose games follow each other: they find the folder free, and nobody else does
	};

	explicit FolderLock(const std::string& folder, Span span = Span::Game);
	~FolderLock();
	FolderLock(const FolderLock&) = delete;

	// Whether another game holds it.
	bool IsTaken() const { return _isTaken; }

private:
	int _folder;
	bool _isTaken;
};

} // namespace rooftop
