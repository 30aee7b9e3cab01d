#pragma once

#include <QString>

// The page without scripts, and without what QTextDocument takes minutes or hours to read or lay out: its time doubles
// with each level of nested tables, and is quadratic in nested elements, the length of words, list items and images.
// Tables that are too deep become paragraphs. Text is left out only after 300,000 characters.
// Japanese phrases contain word joiners.
QString simplifiedHtml(const QString &html);

// What a page's style sheets may cost: each of their rules is compared with each element.
class StyleBudget
{
public:
    explicit StyleBudget(QStringView html) : tags_(html.count(u'<')) {}

    // The style sheet, or nothing if the page can't afford it.
    QString spend(const QString &css);

private:
    qint64 tags_;
    qint64 spent_ = 0;
};
