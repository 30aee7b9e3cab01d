#pragma once

#include <QString>

#include <vector>

// Splits a page into text and tags, in one pass. Comments and declarations are skipped.
class HtmlTokenizer
{
public:
    enum class Token { End, Text, StartTag, EndTag };

    struct Attribute
    {
        QStringView name, value; // as written
    };

    explicit HtmlTokenizer(QStringView html) : html_(html) {}

    Token next();

    // The current token as written.
    QStringView source() const { return html_.sliced(start_, end_ - start_); }
    // Of the current tag, in lower case.
    const QString &name() const { return name_; }
    const std::vector<Attribute> &attributes() const { return attributes_; }
    // Skips to the end tag of the current element and returns what is in between. Without an end tag that is the rest
    // of the page.
    QStringView takeContent();

private:
    QChar at(qsizetype position) const { return position < html_.size() ? html_[position] : QChar(); }
    void skipPast(QStringView end);
    qsizetype endOfWord(qsizetype position, QStringView alsoEndsAt) const;
    void readTag();
    void readAttribute();
    QStringView readValue();

    const QStringView html_;
    qsizetype start_ = 0, end_ = 0;
    QString name_;
    std::vector<Attribute> attributes_;
};
