#pragma once

#include <string>

namespace rooftop {

// The steps by which a file changes its place without a moment in which a killed game or a power cut could lose it.

// Makes the file if it is missing. Nobody but its owner may read it.
void MakePrivate(const std::string& path);

// A whole file takes the place of the one of that name, if there is one, in one step that lasts.
void MoveInto(const std::string& path, const std::string& wholeFile);

// Why a file that is there can't even be opened now; empty if it can be. It may be whole: phones lock files together with
// the screen.
std::string FindObstacle(const std::string& path);

// Keeps a damaged file under another name beside its old one.
void SetAside(const std::string& path);

} // namespace rooftop
