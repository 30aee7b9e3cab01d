/*
 * Walks once through a page, with start_ and end_ marking the current token; each next() starts
 * where the last token ended. Reading a tag fills name_ and attributes_, which last until the next
 * tag. Attributes and returned content are views into the page, so its text must outlive them.
 */
#include "Platform/Web/HtmlTokenizer.h"

static bool isLetter(QChar character)
{
    return character.unicode() < 128 && character.isLetter();
}

HtmlTokenizer::Token HtmlTokenizer::next()
{
    while (end_ < html_.size()) {
        start_ = end_;
        const QChar second = at(start_ + 1);
        const bool isEndTag = second == u'/' && isLetter(at(start_ + 2));
        if (html_[start_] == u'<' && (isLetter(second) || isEndTag)) {
            end_ += isEndTag ? 2 : 1;
            readTag();
            return isEndTag ? Token::EndTag : Token::StartTag;
        }
        // A "<" that opens no markup is text: "a < b" yields "a " and then "< b". Searching from
        // start_ + 1 makes each text token at least one character long.
        if (html_[start_] != u'<' || (second != u'!' && second != u'?' && second != u'/')) {
            const qsizetype next = html_.indexOf(u'<', start_ + 1);
            end_ = next < 0 ? html_.size() : next;
            return Token::Text;
        }
        skipPast(html_.sliced(start_).startsWith(u"<!--") ? u"-->" : u">");
    }
    start_ = end_;
    return Token::End;
}

void HtmlTokenizer::skipPast(QStringView end)
{
    const qsizetype found = html_.indexOf(end, end_);
    end_ = found < 0 ? html_.size() : found + end.size();
}

qsizetype HtmlTokenizer::endOfWord(qsizetype position, QStringView alsoEndsAt) const
{
    while (position < html_.size() && !html_[position].isSpace() && !alsoEndsAt.contains(html_[position]))
        ++position;
    return position;
}

void HtmlTokenizer::readTag()
{
    const qsizetype nameEnd = endOfWord(end_, u"/>");
    name_ = html_.sliced(end_, nameEnd - end_).toString().toLower();
    end_ = nameEnd;
    attributes_.clear();
    while (end_ < html_.size() && html_[end_] != u'>') {
        if (html_[end_].isSpace() || html_[end_] == u'/')
            ++end_;
        else
            readAttribute();
    }
    // Steps over the ">", or stays at the end of the page if the tag is never closed.
    end_ = std::min(end_ + 1, html_.size());
}

void HtmlTokenizer::readAttribute()
{
    const auto skipSpaces = [this](qsizetype position) {
        while (at(position).isSpace())
            ++position;
        return position;
    };
    // Starting one character further gives every name at least one character, even for a stray
    // "=", so the loop in readTag() always advances.
    const qsizetype nameEnd = endOfWord(end_ + 1, u"=/>");
    Attribute attribute{html_.sliced(end_, nameEnd - end_), {}};
    end_ = nameEnd;
    if (const qsizetype sign = skipSpaces(nameEnd); at(sign) == u'=') {
        end_ = skipSpaces(sign + 1);
        attribute.value = readValue();
    }
    constexpr size_t maxAttributes = 100;
    // Attributes beyond the hundredth are still read, to find the tag's end, but not stored.
    if (attributes_.size() < maxAttributes)
        attributes_.push_back(attribute);
}

QStringView HtmlTokenizer::readValue()
{
    const QChar quote = at(end_);
    const bool isQuoted = quote == u'"' || quote == u'\'';
    const qsizetype first = isQuoted ? end_ + 1 : end_;
    // An unquoted value may contain slashes: href=a/b> gives "a/b". Without its closing quote, a
    // quoted one takes the rest of the page.
    const qsizetype closing = isQuoted ? html_.indexOf(quote, first) : endOfWord(first, u">");
    const qsizetype last = closing < 0 ? html_.size() : closing;
    end_ = std::min(last + (isQuoted ? 1 : 0), html_.size());
    return html_.sliced(first, last - first);
}

QStringView HtmlTokenizer::takeContent()
{
    const QString endTag = "</" + name_;
    const qsizetype first = end_;
    for (qsizetype last = first; (last = html_.indexOf(endTag, last, Qt::CaseInsensitive)) >= 0;) {
        const qsizetype nameEnd = last + endTag.size();
        // The name must end here: inside a title element, "</titles>" doesn't count as the end
        // tag.
        if (endOfWord(nameEnd, u"/>") == nameEnd) {
            end_ = nameEnd;
            skipPast(u">");
            return html_.sliced(first, last - first);
        }
        last = nameEnd;
    }
    end_ = html_.size();
    return html_.sliced(first);
}
