#pragma once

class QUrl;

// Begins a mail to whom a "mailto:" link names, with the subject and the text that it brings.
void showMailComposer(const QUrl &link);

// The link without anything else that it may want of a mail program.
QUrl mailDraft(const QUrl &link);
