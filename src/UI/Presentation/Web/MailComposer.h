#pragma once

class QUrl;

// Opens a mail draft with the recipients, subject and body of a "mailto:" link.
void showMailComposer(const QUrl &link);

// The link with all other parameters removed.
QUrl mailDraft(const QUrl &link);
