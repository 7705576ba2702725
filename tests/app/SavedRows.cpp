/*
 * Runs one SQL statement on the rows whose keys match a pattern, and fails the test if none
 * changed.
 */
#include "tests/app/SavedRows.h"

#include <sqlite3.h>

namespace rooftop {

void SavedRows::Run(const std::string& sql, const std::string& keys)
{
	sqlite3* file = nullptr;
	sqlite3_open(_file.c_str(), &file);
	EXPECT_EQ(sqlite3_exec(file, (sql + " WHERE Key LIKE '" + keys + "'").c_str(), nullptr, nullptr, nullptr), SQLITE_OK);
	EXPECT_GT(sqlite3_changes(file), 0) << keys;
	sqlite3_close(file);
}

} // namespace rooftop
