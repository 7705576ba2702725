#pragma once

#include <filesystem>
#include <string>

namespace rooftop {

// Changes what a game has saved, behind its back.
class SavedRows
{
public:
	explicit SavedRows(const std::filesystem::path& folder) : _file((folder / "preferences.db").string()) {}

	// Those whose keys are like this: "GameState%".
	void Damage(const std::string& keys) { Run("UPDATE Entries SET Value = zeroblob(1) || substr(Value, 2)", keys); }
	void Delete(const std::string& keys) { Run("DELETE FROM Entries", keys); }

private:
	void Run(const std::string& sql, const std::string& keys);

	std::string _file;
};

} // namespace rooftop
