#include "Platform/Text/DetectedLinks.h"

#include <QRegularExpression>
#include <QUrl>

QList<DetectedLink> detectLinks(const QString &text)
{
    // Chinese and Japanese text follows an address without a space, so their punctuation ends it.
    // A mail address begins at the start of a word. Trying each character of a long word takes quadratic time.
    static const QRegularExpression address(R"((?<web>(?:https?://|www\.)[^\s<>"\x{3000}-\x{303f}\x{ff00}-\x{ff0f}]*)"
                                            R"([^\s<>".,;:!?)\]\x{3000}-\x{303f}\x{ff00}-\x{ff0f}]))"
                                            R"(|(?<mail>(?<![\w.%+-])[\w.%+-]++@(?:[\w-]+\.)+\p{L}{2,}))",
                                            QRegularExpression::CaseInsensitiveOption
                                                | QRegularExpression::UseUnicodePropertiesOption);
    QList<DetectedLink> links;
    for (auto found = address.globalMatch(text); found.hasNext();) {
        const QRegularExpressionMatch match = found.next();
        const QString whole = match.captured();
        QString url = whole;
        if (match.hasCaptured("mail"))
            url = "mailto:" + QString::fromLatin1(QUrl::toPercentEncoding(whole, "@"));
        else if (!whole.startsWith("http", Qt::CaseInsensitive))
            url.prepend("http://");
        links.append({match.capturedStart(), match.capturedLength(), url});
    }
    return links;
}
