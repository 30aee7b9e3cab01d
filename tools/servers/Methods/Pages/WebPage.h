#pragma once

#include "servers/Http/ServerMessages.h"

// A page of the web site. The title and the text are plain; `more` is HTML.
ServerReply webPage(const QString &title, const QString &text, const QString &more = {});
// A link to the application, as a paragraph for `more`.
QString openInApplication(const QString &link, const QString &language);
// The language that the user's browser prefers, such as "de" or "zh-tw". Empty if it names none.
QString browserLanguage(const ServerRequest &request);
