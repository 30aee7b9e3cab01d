#pragma once

#include <QString>

// An unguessable text for sessions, uploads and one-time passwords.
QString randomToken();
// The form in which a token is stored and looked up.
QString tokenHash(const QString &token);

// Salted, as "salt:hash".
QString passwordHash(const QString &password);
bool matchesPasswordHash(const QString &password, const QString &hash);
