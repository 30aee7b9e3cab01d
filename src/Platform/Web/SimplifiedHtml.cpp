/*
 * Rewrites a page's HTML in one pass over its tokens, so that the result nests properly and stays
 * within limits on depth, text, tags and images. Start tags push an element on a stack, end tags
 * and implied ends pop from it, and each pop writes the matching end tag. Meanwhile a cost
 * estimate grows with the text and tags written, doubling per nested table. If it gets too high,
 * the pass is given up and simplifiedHtml() starts again with one table level less. Style sheets
 * are charged to a separate budget, which WebDocument uses as well.
 */
#include "Platform/Web/SimplifiedHtml.h"

#include "Platform/Text/JapanesePhrases.h"
#include "Platform/Web/HtmlTokenizer.h"

#include <QHash>
#include <QSet>

#include <optional>

namespace {

using Token = HtmlTokenizer::Token;
using Names = QSet<QString>;

// The first attempt keeps this many levels of tables; later ones keep fewer.
constexpr int maxTableDepth = 12;

bool isCell(const QString &name)
{
    return name == u"td" || name == u"th";
}

bool isPartOfTable(const QString &name)
{
    static const Names names{"caption", "tbody", "td", "tfoot", "th", "thead", "tr"};
    return names.contains(name);
}

// Elements without an end tag.
bool isVoid(const QString &name)
{
    static const Names names{"area", "base", "br", "col", "embed", "hr", "img", "input", "link", "param", "wbr"};
    return names.contains(name);
}

// Names are written to the new HTML without escaping, so names with quotes, colons or other
// punctuation are left out. An empty name passes.
bool isPlainName(QStringView name)
{
    return std::ranges::all_of(name, [](QChar letter) { return letter.isLetterOrNumber() || letter == u'-'; });
}

// The innermost of these elements ends before the new one, unless another element of `within` is further in.
struct ImpliedEnd
{
    Names ended, within;
};

const ImpliedEnd *impliedEndBefore(const QString &name)
{
    // These confine a search to the current block. In "<ul><li>a<li>b", the second "li" ends the
    // first; in "<ul><li>a<ul><li>b", the search meets the inner "ul" first, so the outer item
    // stays open.
    static const Names blocks{"blockquote", "div", "dd", "li", "ol", "table", "td", "th", "ul"};
    static const ImpliedEnd paragraph{{"p"}, blocks}, link{{"a"}, blocks}, item{{"li"}, {"ol", "table", "ul"}},
        term{{"dt", "dd"}, {"dl", "table"}}, cell{{"td", "th"}, {"table"}}, row{{"tr"}, {"table"}},
        section{{"thead", "tbody", "tfoot"}, {"table"}};
    // The pointers lead to the static objects above and so stay valid. Names that end nothing
    // yield a null pointer.
    static const QHash<QString, const ImpliedEnd *> ends{
        {"a", &link},        {"blockquote", &paragraph}, {"dd", &term},       {"div", &paragraph}, {"dt", &term},
        {"h1", &paragraph},  {"h2", &paragraph},         {"h3", &paragraph},  {"h4", &paragraph},  {"h5", &paragraph},
        {"h6", &paragraph},  {"hr", &paragraph},         {"li", &item},       {"ol", &paragraph},  {"p", &paragraph},
        {"pre", &paragraph}, {"table", &paragraph},      {"tbody", &section}, {"td", &cell},       {"tfoot", &section},
        {"th", &cell},       {"thead", &section},        {"tr", &row},        {"ul", &paragraph}};
    return ends.value(name);
}

class Simplification
{
public:
    // The page is read twice: the tokenizer walks through it, and the style budget counts its
    // tags.
    Simplification(const QString &html, int tableDepth) : tokens_(html), styles_(html), tableDepth_(tableDepth)
    {
        html_.reserve(html.size());
    }

    // Nothing if the page would take too long to lay out.
    std::optional<QString> run()
    {
        // With no tables allowed, the cost no longer matters. So the attempt with depth 0 has a
        // result for any page, and simplifiedHtml() comes to an end.
        const auto isTooCostly = [this] { return tableDepth_ > 0 && cost_ > maxCost; };
        for (Token token; (token = tokens_.next()) != Token::End && !isTooCostly();) {
            if (token == Token::Text)
                addShownText();
            else if (token == Token::EndTag)
                end(tokens_.name());
            else
                start(tokens_.name());
        }
        // Closes what the page left open, or what was open when the loop stopped.
        endFrom(0);
        return isTooCostly() ? std::nullopt : std::optional(html_);
    }

private:
    struct Element
    {
        QString name, writtenAs;
    };

    // Takes a second or two. A character outside tables costs 1.
    static constexpr qint64 maxCost = 1'000'000;
    static constexpr int costOfTag = 12;
    static constexpr size_t maxDepth = 100;
    static constexpr int maxTags = 20'000, maxImages = 1000, maxListItems = 2000;
    static constexpr qsizetype maxText = 300'000; // some hundred pages in print
    static constexpr int maxSurrogates = 40'000;  // Qt looks through all fonts for each emoji

    // Each open table doubles the cost: a tag costs 12 outside tables, but 12 << 2 = 48 within
    // two. At twelve levels a character costs 4096, so 245 of them exceed the maximum.
    void addCost(qint64 cost) { cost_ += cost << tables_; }

    void addShownText()
    {
        // The text is written first, so that limits and escaping apply, and then taken back from
        // the end of html_ if its phrases are to be joined. The counters in addText() thus advance
        // once.
        const qsizetype start = html_.size();
        addText(tokens_.source());
        const QString text = html_.sliced(start);
        if (!hasJapanesePhrases(text))
            return;
        // Looks at the written names, so a table that was turned into a "div" doesn't count as
        // narrow.
        static const Names narrow{"h1", "h2", "table"};
        const bool isNarrow =
            std::ranges::any_of(elements_, [](const Element &element) { return narrow.contains(element.writtenAs); });
        html_.truncate(start);
        html_ += withJoinedPhrases(text, isNarrow ? 8 : 15);
    }

    void addText(QStringView text)
    {
        // text_ can't exceed maxText, so the length is never negative. With 299,990 characters
        // used, 10 of the next 20 remain. Titles draw on the same allowance.
        text = text.first(std::min(text.size(), maxText - text_));
        text_ += text.size();
        addCost(text.size());
        // Qt looks for the end of a word again on each of its lines.
        constexpr int longestWord = 1000, longestEntity = 40;
        for (const QChar character : text) {
            // An emoji outside the basic plane consists of two surrogates, so the limit admits
            // 20,000 of them. As it is even, it doesn't split a pair unless the page has unpaired
            // ones.
            if (character.isSurrogate() && ++surrogates_ > maxSurrogates)
                continue;
            sinceEntity_ = character == u'&' ? 0 : sinceEntity_ + 1;
            wordLength_ = character.isSpace() ? 0 : wordLength_ + 1;
            // A break right after "&" or shortly behind it could tear apart an entity such as
            // "&amp;", and one before a low surrogate would tear apart a character. A break just
            // before "&" is fine.
            const bool mayBreak = (sinceEntity_ == 0 || sinceEntity_ > longestEntity) && !character.isLowSurrogate();
            if (wordLength_ > longestWord && mayBreak) {
                html_ += QChar(0x200B); // zero-width space
                wordLength_ = 0;
            }
            // A "<" in the text must not begin a tag in the new HTML. "&" stays as it is, because
            // the source's entities are still encoded.
            if (character == u'<')
                html_ += u"&lt;";
            else
                html_ += character;
        }
    }

    void start(const QString &name)
    {
        static const Names unsupported{"iframe", "noembed", "noframes", "script", "textarea", "xmp"};
        static const Names unneeded{"head", "html", "meta"};
        // Takes the content along with the tag, or the script would appear as text.
        if (unsupported.contains(name)) {
            tokens_.takeContent();
        } else if (name == u"style") {
            // Without "<", the style sheet can't end its element early.
            html_ += "<style>" + styles_.spend(tokens_.takeContent().toString()).remove(u'<') + "</style>";
        } else if (name == u"title") {
            html_ += u"<title>";
            addText(tokens_.takeContent());
            html_ += u"</title>";
        } else if (!unneeded.contains(name) && isPlainName(name) && ++tags_ <= maxTags) {
            // Must happen before the new element is pushed, or the search would find that one
            // first.
            if (const ImpliedEnd *implied = impliedEndBefore(name))
                endInnermost(implied->ended, implied->within);
            add(name);
        }
    }

    void add(const QString &name)
    {
        if (isVoid(name)) {
            const bool isImage = name == u"img";
            if (isImage && ++images_ > maxImages)
                return;
            // The hundredth image costs 500, and the first hundred 25,250 together, outside
            // tables.
            if (isImage)
                addCost(5 * images_); // each may have to make room for all others
            writeTag(name);
            return;
        }
        if (elements_.size() >= maxDepth)
            return;
        // Parts of a table outside a kept one are written as "div", like tables that are too deep
        // and surplus list items. Their content remains.
        bool isKept = !isPartOfTable(name) || isInTable();
        if (name == u"table")
            isKept = tables_ < tableDepth_;
        else if (name == u"li")
            isKept = ++listItems_ <= maxListItems;
        // The stack keeps both names: end() searches for the page's own, while endFrom() must
        // close the tag that was written.
        elements_.push_back({name, isKept ? name : "div"});
        writeTag(elements_.back().writtenAs);
        if (elements_.back().writtenAs == u"table")
            ++tables_;
    }

    // Not in a dropped one.
    bool isInTable() const
    {
        // The innermost table decides: cells of a dropped table become "div" even if a kept table
        // surrounds it.
        const auto table = std::find_if(elements_.rbegin(), elements_.rend(),
                                        [](const Element &element) { return element.name == u"table"; });
        return table != elements_.rend() && table->writtenAs == u"table";
    }

    void writeTag(const QString &name)
    {
        html_ += u'<' + name;
        qint64 area = 1;
        for (const HtmlTokenizer::Attribute &attribute : tokens_.attributes()) {
            const QString key = attribute.name.toString().toLower();
            if (!isPlainName(key))
                continue;
            QString value = attribute.value.toString();
            if (isCell(name) && (key == u"colspan" || key == u"rowspan")) {
                // toInt() gives 0 for anything but a number, which becomes 1. A cell with a
                // colspan of 10 and a rowspan of 20 has an area of 200 and costs 12 * 200 = 2400,
                // before the doubling for tables.
                const int span = std::clamp(value.toInt(), 1, 1000);
                area *= span;
                value.setNum(span);
            }
            // The source may have had the value in single quotes, with double ones inside.
            html_ += u' ' + key + "=\"" + value.replace(u'"', "&quot;") + u'"';
        }
        html_ += isVoid(name) ? QLatin1String("/>") : QLatin1String(">"); // Qt's <link> could contain the page
        addCost(costOfTag * area);
    }

    void end(const QString &name)
    {
        // An end tag in a cell can't reach beyond the cell, so a stray "</div>" leaves the
        // surrounding table intact. Those of rows and cells stop at their table, and "</table>"
        // passes through everything.
        static const Names cells{"td", "th"}, tables{"table"}, none;
        endInnermost({name}, name == u"table" ? none : isPartOfTable(name) ? tables : cells);
    }

    void endInnermost(const Names &names, const Names &within)
    {
        // Searches outwards. If nothing matches, the end tag is ignored.
        for (size_t index = elements_.size(); index-- > 0;) {
            const QString &name = elements_[index].name;
            if (names.contains(name))
                return endFrom(index);
            if (within.contains(name))
                return;
        }
    }

    void endFrom(size_t first)
    {
        // Elements further in are closed first: "<b><i>x</b>" becomes "<b><i>x</i></b>". The later
        // "</i>" then finds nothing to end.
        for (; elements_.size() > first; elements_.pop_back()) {
            const QString &name = elements_.back().writtenAs;
            html_ += "</" + name + u'>';
            if (name == u"table")
                --tables_;
        }
    }

    HtmlTokenizer tokens_;
    StyleBudget styles_;
    const int tableDepth_;
    QString html_;
    std::vector<Element> elements_; // that haven't ended, outermost first
    int tables_ = 0;                // among them, except the dropped ones
    int tags_ = 0, images_ = 0, listItems_ = 0, surrogates_ = 0;
    qsizetype text_ = 0;
    qint64 cost_ = 0;
    // These go on from one text to the next, since a tag in the middle of a word doesn't end the
    // word.
    int wordLength_ = 0, sinceEntity_ = 0;
};

} // namespace

// Estimates the number of selectors by braces and commas. With 2000 tags, a sheet with 100 rules
// and 50 commas costs 300,000, so the fourth such sheet is refused. What is spent stays spent,
// even on a refused sheet, so all later ones are refused too.
QString StyleBudget::spend(const QString &css)
{
    constexpr qint64 budget = 1'000'000;
    spent_ += tags_ * (css.count(u'{') + css.count(u','));
    return spent_ > budget ? QString() : css;
}

QString simplifiedHtml(const QString &html)
{
    // Each attempt needs a new object, since the tokenizer and the counters are used up.
    for (int tableDepth = maxTableDepth;; --tableDepth) {
        if (const auto simplified = Simplification(html, tableDepth).run())
            return *simplified;
    }
}
