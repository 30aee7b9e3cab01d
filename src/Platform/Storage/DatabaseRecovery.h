#pragma once

#include "Platform/Storage/SqliteDatabase.h"

// Opens the file for reading and writing, and prepares its tables. A corrupt file is moved aside and replaced by an
// empty one.
Error openOrReplace(SqliteDatabase &database, const QString &path, const std::function<Error()> &prepare);

// Closes the database first.
void moveDamagedAside(SqliteDatabase &database, const QString &path);

void removeDatabaseFiles(const QString &path);
