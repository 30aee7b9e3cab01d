/*
 * Turns HTML into a PDF and reads its text back with pdftotext, to check that brackets survive
 * both writing directions.
 */
#include "Platform/Documents/PdfDocument.h"

#include <gtest/gtest.h>

#include <QProcess>

static QString textInPdf(const QString &html, Qt::LayoutDirection direction)
{
    QProcess reader;
    reader.start("pdftotext", {"-", "-"});
    reader.write(pdfFromHtml("Title", html, direction));
    // The reader needs the end of its input before it can finish.
    reader.closeWriteChannel();
    EXPECT_TRUE(reader.waitForFinished());
    return QString::fromUtf8(reader.readAllStandardOutput());
}

TEST(PdfDocumentTests, MirrorsBracketsFromRightToLeft)
{
    for (const auto direction : {Qt::LeftToRight, Qt::RightToLeft}) {
        const QString text = textInPdf("<p>€376 (SGD 564)</p>", direction);
        EXPECT_TRUE(text.contains("(SGD 564)")) << qPrintable(text);
    }
}
