#pragma once

#include <string>

namespace rooftop {

// Of several games in one folder the first one holds it. The system lets go when that game ends, however it does.
class FolderLock
{
public:
	explicit FolderLock(const std::string& folder);
	~FolderLock();
	FolderLock(const FolderLock&) = delete;

	// Whether another game holds it.
	bool IsTaken() const { return _isTaken; }

private:
	int _folder;
	bool _isTaken;
};

} // namespace rooftop
