/*
 * Compiles the text of a condition into nested functions that are evaluated against a dictionary.
 * PredicateParser consumes its text from the front, with one method per grammar level:
 * disjunction, conjunction, term, comparison, operand. There is no backtracking: an empty function
 * from any level makes the whole parse fail. The key paths met on the way are collected beside the
 * condition, so that a caller can observe what the condition reads.
 */
#include "ServerDrivenViews/Bindings/SSVPredicate.h"

#include "FoundationExtensions/DynamicValue.h"

#include <compare>

#include <QScopedValueRollback>

namespace {

// Models have no separate null for texts: a null QString is an absent one.
bool isNil(const QVariant &value)
{
    return isNullValue(value) || (isText(value) && value.toString().isNull());
}

bool isTrue(const QVariant &value)
{
    if (isNumber(value))
        return value.toDouble() != 0;
    return isText(value) ? !value.toString().isEmpty() : !isNil(value);
}

// Numbers are ordered by value and texts by QString's case-sensitive comparison. Other pairs are
// either equal or unordered. Unordered makes "!=" true and the other five operators false, so a
// nil is neither less nor greater than 2, while "nil <= nil" holds.
std::partial_ordering compareOperands(const QVariant &a, const QVariant &b)
{
    if (isNumber(a) && isNumber(b))
        return a.toDouble() <=> b.toDouble();
    if (isText(a) && isText(b))
        return a.toString().compare(b.toString()) <=> 0;
    const bool areEqual = isNil(a) || isNil(b) ? isNil(a) == isNil(b) : a.metaType() == b.metaType() && a == b;
    return areEqual ? std::partial_ordering::equivalent : std::partial_ordering::unordered;
}

// A recursive-descent parser. A rule that doesn't match returns an empty function.
class PredicateParser
{
public:
    using Condition = SSVPredicate::Condition;

    explicit PredicateParser(QStringView text) : rest_(text) {}

    Condition parse()
    {
        Condition condition = disjunction();
        // Text left over after a complete condition, as in "a b", makes the whole predicate
        // invalid.
        return rest_.trimmed().isEmpty() ? condition : nullptr;
    }

    std::vector<SSVKeyPath> keyPaths;

private:
    using Operand = std::function<QVariant(const SSVBindingsDictionary &)>;

    // AND is the inner rule and so binds tighter: "a OR b AND c" means "a OR (b AND c)".
    Condition disjunction() { return sequence(u"OR", true, &PredicateParser::conjunction); }
    Condition conjunction() { return sequence(u"AND", false, &PredicateParser::term); }

    // Evaluation stops at the first part whose value is `decisive`.
    Condition sequence(QStringView separator, bool decisive, Condition (PredicateParser::*rule)())
    {
        std::vector<Condition> parts;
        do {
            if (!parts.emplace_back((this->*rule)()))
                return nullptr;
        } while (takeWord(separator));
        // A single part needs no wrapper, so a plain comparison passes through both levels
        // unchanged.
        if (parts.size() == 1)
            return std::move(parts.front());
        return [parts = std::move(parts), decisive](const SSVBindingsDictionary &objects) {
            // For AND, `decisive` is false: with parts true and false, any_of finds the false one
            // and gives true, and true == false is false. With no false part, any_of gives false,
            // and false == false is true. For OR, `decisive` is true and the result of any_of
            // stands as it is.
            return std::ranges::any_of(parts, [&](const Condition &part) { return part(objects) == decisive; })
                == decisive;
        };
    }

    Condition term()
    {
        constexpr int maximumDepth = 32;
        // Every NOT and every parenthesis adds a level, which bounds the recursion while parsing
        // and evaluating. The rollback restores the depth on return, so terms side by side don't
        // add up. At most 31 levels fit around a comparison.
        const QScopedValueRollback nested(depth_, depth_ + 1);
        if (depth_ > maximumDepth)
            return nullptr;
        if (takeWord(u"NOT")) {
            // Negates the whole following term, so "NOT a == b" means "NOT (a == b)".
            Condition negated = term();
            return negated ? Condition(std::not_fn(std::move(negated))) : nullptr;
        }
        if (!take(u"("))
            return comparison();
        Condition inner = disjunction();
        return take(u")") ? inner : nullptr;
    }

    Condition comparison()
    {
        using Order = std::partial_ordering;
        // The two-character symbols come first, because take() matches prefixes: "<" would match
        // the start of "<=" and leave "=" behind.
        static constexpr std::pair<QStringView, bool (*)(Order)> operators[] = {
            {u"==", [](Order order) { return order == 0; }}, {u"!=", [](Order order) { return order != 0; }},
            {u"<=", [](Order order) { return order <= 0; }}, {u">=", [](Order order) { return order >= 0; }},
            {u"<", [](Order order) { return order < 0; }},   {u">", [](Order order) { return order > 0; }},
        };
        const Operand left = operand();
        if (!left)
            return nullptr;
        for (const auto &[symbol, holds] : operators) {
            if (!take(symbol))
                continue;
            const Operand right = operand();
            if (!right)
                return nullptr;
            return [left, right, holds = holds](const SSVBindingsDictionary &objects) {
                return holds(compareOperands(left(objects), right(objects)));
            };
        }
        return [left](const SSVBindingsDictionary &objects) { return isTrue(left(objects)); };
    }

    Operand operand()
    {
        // Whole words are compared, so a name such as "nilable" is still read as a key path.
        if (takeWord(u"nil"))
            return constant({});
        if (takeWord(u"YES"))
            return constant(true);
        if (takeWord(u"NO"))
            return constant(false);
        // The calls of takeWord above have already trimmed the text, so a quote is at its very
        // front.
        if (rest_.startsWith(u'\'') || rest_.startsWith(u'"'))
            return quotedText();

        const QStringView word = nextWord();
        // Reserved words can't be operands, so "a == AND" is invalid. The test for an empty word
        // also protects the calls of front() below.
        if (word.isEmpty() || takeWord(u"AND") || takeWord(u"OR") || takeWord(u"NOT"))
            return nullptr;
        rest_ = rest_.sliced(word.size());
        // A word that starts like a number must be one entirely: "12.5" is accepted, "3rooms" is
        // refused and not tried as a key path.
        if (word.front().isDigit() || word.front() == u'-') {
            bool isValid = false;
            const double number = word.toDouble(&isValid);
            return isValid ? constant(number) : nullptr;
        }
        const auto path = SSVKeyPath::parse(word.toString());
        if (!path)
            return nullptr;
        // Recorded while parsing, so a path is listed even if evaluation stops before reaching it.
        // Repeated paths are listed repeatedly.
        keyPaths.push_back(*path);
        return [path = *path](const SSVBindingsDictionary &objects) { return path.valueIn(objects); };
    }

    Operand quotedText()
    {
        // The text ends at the next quote of the kind that opened it. There are no escapes, but
        // the other kind may occur inside.
        const qsizetype end = rest_.indexOf(rest_.front(), 1);
        if (end < 0)
            return nullptr;
        const QString text = rest_.sliced(1, end - 1).toString();
        rest_ = rest_.sliced(end + 1);
        return constant(text);
    }

    static Operand constant(const QVariant &value)
    {
        return [value](const SSVBindingsDictionary &) { return value; };
    }

    QStringView nextWord()
    {
        // The trimming stays in effect even if the caller doesn't take the word.
        rest_ = rest_.trimmed();
        const auto end = std::ranges::find_if_not(
            rest_, [](QChar c) { return c.isLetterOrNumber() || QStringView(u"_.@-").contains(c); });
        return rest_.first(end - rest_.begin());
    }

    bool takeWord(QStringView word) { return nextWord() == word && take(word); }

    bool take(QStringView token)
    {
        rest_ = rest_.trimmed();
        if (!rest_.startsWith(token))
            return false;
        rest_ = rest_.sliced(token.size());
        return true;
    }

    QStringView rest_;
    int depth_ = 0;
};

} // namespace

std::optional<SSVPredicate> SSVPredicate::parse(const QString &text)
{
    PredicateParser parser(text);
    Condition condition = parser.parse();
    if (!condition)
        return {};
    return SSVPredicate(std::move(condition), std::move(parser.keyPaths));
}
