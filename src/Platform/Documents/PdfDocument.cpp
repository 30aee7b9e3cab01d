#include "Platform/Documents/PdfDocument.h"

#include <QBuffer>
#include <QPdfWriter>
#include <QTextDocument>

QByteArray pdfFromHtml(const QString &title, const QString &html, Qt::LayoutDirection direction)
{
    QTextDocument document;
    QTextOption paragraphs;
    paragraphs.setTextDirection(direction);
    document.setDefaultTextOption(paragraphs);
    document.setDefaultFont(QFont("Inter", 10));
    document.setHtml(html);

    QBuffer file;
    file.open(QIODevice::WriteOnly);
    QPdfWriter writer(&file);
    writer.setTitle(title);
    writer.setPageSize(QPageSize::A4);
    writer.setPageMargins({}); // the document adds its own
    document.print(&writer);
    return file.data();
}
