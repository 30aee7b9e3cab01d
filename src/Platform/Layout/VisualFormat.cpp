/*
 * Turns a layout string such as "|-[a(>=40)]-8-[b]|" into constraints in two steps. ParsedFormat
 * reads the text into a list of items, each with its sizes and the gap before it, without looking
 * at views or metrics; so the result can be cached by its text and used again for other views.
 * ConstraintBuilder then looks up the names and relates each item to the one before it. Both
 * report errors by throwing FormatError, which constraintsWithVisualFormat() turns into a warning
 * and an empty result.
 */
#include "Platform/Layout/VisualFormat.h"

#include "Platform/Layout/LayoutContainer.h"

#include <QCache>

namespace {

// The position and reason of a parse error.
struct FormatError
{
    qsizetype position;
    QString reason;
};

// A number, a metric name or a view name.
struct Operand
{
    // If this is empty, `number` holds the value.
    QString name;
    double number = 0;
    qsizetype position = 0;
};

// (>=8@750)
struct Predicate
{
    NSLayoutRelation relation = NSLayoutRelation::Equal;
    Operand operand;
    std::optional<Operand> priority;
};

// One view (or the superview's edge if the name is empty) and the gap before it.
struct FormatItem
{
    QString name;
    qsizetype position = 0;
    // Stays empty for the first item, for a standard gap and for items that touch.
    std::vector<Predicate> gap;
    bool hasStandardGap = false;
    std::vector<Predicate> sizes;
};

// A recursive descent parser that runs in the constructor, so an object exists only for a text
// that parses. "|-[a]-8-[b]|" gives four items: an empty name, a, b and another empty name.
class ParsedFormat
{
public:
    explicit ParsedFormat(const QString &text) : text_(text)
    {
        if (text_.startsWith("H:") || text_.startsWith("V:")) {
            isVertical = text_.startsWith('V');
            at_ = 2;
        }
        read(formatItems.emplace_back());
        while (at_ < text_.size()) {
            // The first item may be the near edge, but an empty name after that is the far edge
            // and ends the format.
            if (formatItems.size() > 1 && formatItems.back().name.isEmpty())
                fail("nothing can follow the superview's far edge");
            FormatItem &next = formatItems.emplace_back();
            readGap(next);
            read(next);
        }
        // The builder finds the superview through the first named view, so "|" or "||" alone is an
        // error.
        if (std::ranges::all_of(formatItems, &QString::isEmpty, &FormatItem::name))
            fail("there is no view in it");
    }

    bool isVertical = false;
    std::vector<FormatItem> formatItems;

private:
    [[noreturn]] void fail(const QString &reason) const { throw FormatError{at_, reason}; }

    // Moves on only if the token comes next, so callers can try alternatives in turn.
    bool take(QLatin1StringView token)
    {
        if (!QStringView(text_).sliced(at_).startsWith(token))
            return false;
        at_ += token.size();
        return true;
    }

    void expect(QLatin1StringView token)
    {
        if (!take(token))
            fail(QStringLiteral("expected \"%1\"").arg(token));
    }

    // The null character at the end matches none of the tested characters, so callers need no
    // length check.
    QChar next() const { return at_ < text_.size() ? text_[at_] : QChar(); }

    template <class Fits>
    QString takeWhile(Fits fits)
    {
        const qsizetype start = at_;
        while (at_ < text_.size() && fits(text_[at_]))
            ++at_;
        return text_.sliced(start, at_ - start);
    }

    QString name()
    {
        return takeWhile([](QChar c) { return c.isLetterOrNumber() || c == '_'; });
    }

    void read(FormatItem &formatItem)
    {
        formatItem.position = at_;
        if (take(QLatin1StringView("|")))
            return;
        expect(QLatin1StringView("["));
        formatItem.name = name();
        if (formatItem.name.isEmpty())
            fail("expected the name of a view");
        if (next() == '(')
            formatItem.sizes = predicates();
        expect(QLatin1StringView("]"));
    }

    void readGap(FormatItem &formatItem)
    {
        if (!take(QLatin1StringView("-")))
            return;
        // A single dash right before an item is the standard gap and has no closing dash to read.
        if (next() == '[' || next() == '|') {
            formatItem.hasStandardGap = true;
            return;
        }
        formatItem.gap = next() == '(' ? predicates() : std::vector{predicate()};
        expect(QLatin1StringView("-"));
    }

    std::vector<Predicate> predicates()
    {
        std::vector<Predicate> predicates;
        expect(QLatin1StringView("("));
        // At least one predicate is needed, so "()" fails in operand().
        do
            predicates.push_back(predicate());
        while (take(QLatin1StringView(",")));
        expect(QLatin1StringView(")"));
        return predicates;
    }

    Predicate predicate()
    {
        Predicate predicate;
        // Without "<=" or ">=" the default Equal stays, so "8" and "==8" mean the same.
        if (take(QLatin1StringView("<=")))
            predicate.relation = NSLayoutRelation::LessThanOrEqual;
        else if (take(QLatin1StringView(">=")))
            predicate.relation = NSLayoutRelation::GreaterThanOrEqual;
        else
            take(QLatin1StringView("=="));
        predicate.operand = operand();
        if (take(QLatin1StringView("@")))
            predicate.priority = operand();
        return predicate;
    }

    Operand operand()
    {
        Operand operand;
        operand.position = at_;
        // A leading digit makes it a number, so a metric or view whose name starts with one can't
        // be used here.
        if (next().isLetter() || next() == '_') {
            operand.name = name();
            return operand;
        }
        // After the gap's own dash, a second one is a minus sign: "[a]--8-[b]" gives -8, an
        // overlap.
        const QString sign = take(QLatin1StringView("-")) ? "-" : "";
        bool isNumber = false;
        operand.number = (sign + takeWhile([](QChar c) { return c.isDigit() || c == '.'; })).toDouble(&isNumber);
        if (!isNumber)
            fail("expected a number or a name");
        return operand;
    }

    const QString text_;
    qsizetype at_ = 0;
};

// Builds constraints from a parsed format.
class ConstraintBuilder
{
public:
    ConstraintBuilder(const ParsedFormat &format, unsigned options, const LayoutMetrics &metrics,
                      const LayoutViews &views)
        : format_(format), options_(options), metrics_(metrics), views_(views)
    {
    }

    LayoutConstraints constraints()
    {
        const auto &formatItems = format_.formatItems;
        const auto named =
            std::ranges::find_if(formatItems, [](const FormatItem &formatItem) { return !formatItem.name.isEmpty(); });
        // This may be null, which matters only if the format contains an edge of the superview;
        // item() throws then.
        superview_ = view(named->name, named->position)->layoutParent();
        for (size_t i = 0; i < formatItems.size(); ++i) {
            if (i > 0)
                join(formatItems[i - 1], formatItems[i]);
            addSizes(formatItems[i]);
        }
        return std::move(constraints_);
    }

private:
    using Attribute = NSLayoutAttribute;

    LayoutItem *view(const QString &name, qsizetype position) const
    {
        // An absent name and a name with a null item are reported alike.
        LayoutItem *item = views_.value(name).item;
        if (!item)
            throw FormatError{position, QStringLiteral("no view is named \"%1\"").arg(name)};
        return item;
    }

    LayoutItem *item(const FormatItem &formatItem) const
    {
        LayoutItem *item = formatItem.name.isEmpty() ? superview_ : view(formatItem.name, formatItem.position);
        if (!item)
            throw FormatError{formatItem.position, "the views have no superview"};
        return item;
    }

    double number(const Operand &operand) const
    {
        if (operand.name.isEmpty())
            return operand.number;
        const auto metric = metrics_.find(operand.name);
        if (metric == metrics_.end())
            throw FormatError{operand.position, QStringLiteral("no metric or view is named \"%1\"").arg(operand.name)};
        return *metric;
    }

    void add(LayoutItem *first, Attribute attribute, const Predicate &predicate, LayoutItem *second, Attribute other,
             double constant)
    {
        const auto constraint =
            std::make_shared<NSLayoutConstraint>(first, attribute, predicate.relation, second, other, 1, constant);
        if (predicate.priority)
            constraint->setPriority(float(number(*predicate.priority)));
        constraints_.push_back(constraint);
    }

    void join(const FormatItem &before, const FormatItem &after)
    {
        LayoutItem *const first = item(before), *const second = item(after);
        const bool fromEdge = before.name.isEmpty(), toEdge = after.name.isEmpty();
        // Next to the superview, a standard gap means its margin and a distance of 0; between two
        // views it means 8.
        const bool usesMargin = after.hasStandardGap && (fromEdge || toEdge);
        // The gap starts at the far edge of a view or the near edge of the superview, and ends at
        // the near edge of a view or the far edge of the superview.
        const Attribute from = edge(!fromEdge, fromEdge && usesMargin), to = edge(toEdge, toEdge && usesMargin);

        std::vector<Predicate> gaps = after.gap;
        if (gaps.empty())
            gaps.emplace_back().operand.number = after.hasStandardGap && !usesMargin ? 8 : 0;
        for (const Predicate &gap : gaps) {
            // In a horizontal format the item with the larger coordinate comes first, which keeps
            // the gap positive. "[a]-8-[b]" gives b.left == a.right + 8 from left to right, but
            // a.left == b.right + 8 from right to left.
            if (options_ & DirectionRightToLeft)
                add(first, from, gap, second, to, number(gap.operand));
            else
                add(second, to, gap, first, from, number(gap.operand));
        }
        // Aligning each view with its neighbour aligns the whole chain; the superview is left out.
        if (!fromEdge && !toEdge)
            align(first, second, after.position);
    }

    // The near or far edge of an item along the format's axis.
    Attribute edge(bool isFarEdge, bool isMargin) const
    {
        if (format_.isVertical) {
            return isMargin ? isFarEdge ? Attribute::BottomMargin : Attribute::TopMargin
                : isFarEdge ? Attribute::Bottom
                            : Attribute::Top;
        }
        if (options_ & (DirectionLeftToRight | DirectionRightToLeft)) {
            // Right to left swaps the sides: the far edge is then the left one.
            const bool isRight = isFarEdge != bool(options_ & DirectionRightToLeft);
            return isMargin ? isRight ? Attribute::RightMargin : Attribute::LeftMargin
                : isRight   ? Attribute::Right
                            : Attribute::Left;
        }
        return isMargin ? isFarEdge ? Attribute::TrailingMargin : Attribute::LeadingMargin
            : isFarEdge ? Attribute::Trailing
                        : Attribute::Leading;
    }

    void align(LayoutItem *first, LayoutItem *second, qsizetype position)
    {
        constexpr unsigned acrossRows =
            AlignAllTop | AlignAllBottom | AlignAllCenterY | AlignAllLastBaseline | AlignAllFirstBaseline;
        const unsigned alignments = options_ & (DirectionLeftToRight - 1);
        // Views in a row can share a top or a centerY, but a shared left would contradict their
        // order; in a column it is the reverse.
        if (format_.isVertical ? alignments & acrossRows : alignments & ~acrossRows)
            throw FormatError{position, "the views can't be aligned along the format's own axis"};
        for (int attribute = 1; attribute < 16; ++attribute) {
            // Bit n stands for the attribute with the value n. The empty predicate means equality
            // at the default priority.
            if (alignments & 1u << attribute)
                add(second, Attribute(attribute), {}, first, Attribute(attribute), 0);
        }
    }

    void addSizes(const FormatItem &formatItem)
    {
        const Attribute size = format_.isVertical ? Attribute::Height : Attribute::Width;
        for (const Predicate &predicate : formatItem.sizes) {
            const Operand &operand = predicate.operand;
            // A metric hides a view of the same name. Without such a metric, "[a(b)]" in a
            // horizontal format makes a as wide as b. A name that is neither ends in number(),
            // which throws.
            if (!operand.name.isEmpty() && !metrics_.contains(operand.name) && views_.contains(operand.name))
                add(item(formatItem), size, predicate, view(operand.name, operand.position), size, 0);
            else
                add(item(formatItem), size, predicate, nullptr, Attribute::NotAnAttribute, number(operand));
        }
    }

    const ParsedFormat &format_;
    const unsigned options_;
    const LayoutMetrics &metrics_;
    const LayoutViews &views_;
    LayoutItem *superview_ = nullptr;
    LayoutConstraints constraints_;
};

} // namespace

LayoutConstraints constraintsWithVisualFormat(const QString &format, unsigned options, const LayoutMetrics &metrics,
                                              const LayoutViews &views)
{
    // Each entry has the default cost of 1, so up to 1000 formats are kept. The cache owns them.
    static QCache<QString, ParsedFormat> parsed(1000);
    try {
        // A format that fails to parse throws before insert(), so it is parsed and reported again
        // next time.
        if (!parsed.contains(format))
            parsed.insert(format, new ParsedFormat(format));
        // The builder refers to the cached format, so nothing may be inserted into the cache until
        // it is done.
        return ConstraintBuilder(*parsed[format], options, metrics, views).constraints();
    } catch (const FormatError &error) {
        // The spaces put the caret under the place of the error: position 3 gives three spaces.
        qWarning("Invalid layout format, %s:\n%s\n%s^", qPrintable(error.reason), qPrintable(format),
                 std::string(size_t(error.position), ' ').c_str());
        return {};
    }
}
