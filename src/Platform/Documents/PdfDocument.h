#pragma once

#include <QString>

// Sets Qt's subset of HTML on numbered A4 pages. Can run on any thread.
QByteArray pdfFromHtml(const QString &title, const QString &html, Qt::LayoutDirection direction);
