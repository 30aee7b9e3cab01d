/*
 * Turns the HTML of a page into a list of fields and a page with placeholders, and works out what
 * a submission sends. The constructor reads the markup twice: first for the labels, which may come
 * after their fields, then to copy it token by token while replacing the form elements. Each field
 * is stored by add(), and its position in fields_ identifies it from then on, in the placeholder's
 * name as well as in calls to choose(), setValue() and submission(). A field refers to its form by
 * the index in forms_.
 */
#include "Platform/Web/WebForms.h"

#include "Platform/Web/HtmlTokenizer.h"

#include <QTextDocumentFragment>

namespace {

using InputType = WebForms::Field::Type;
using Token = HtmlTokenizer::Token;

constexpr size_t maxFields = 1000; // countries, for example

// Less-than signs are escaped first, so that the parser finds no tags in the text and just
// resolves the entities. Text without an ampersand has none and is spared the cost of building a
// document.
QString decodeEntities(const QString &text)
{
    // Inside <pre>, white space is kept.
    return text.contains('&')
        ? QTextDocumentFragment::fromHtml("<pre>" + QString(text).replace('<', "&lt;") + "</pre>").toPlainText()
        : text;
}

QString withoutMarkup(QStringView html)
{
    HtmlTokenizer tokens(html);
    QString text;
    for (Token token; (token = tokens.next()) != Token::End;) {
        if (token == Token::Text)
            text += tokens.source();
    }
    // Entities are decoded after the tags are gone, so an escaped less-than sign can't start a
    // tag. Runs of white space then shrink to one space.
    return decodeEntities(text).simplified();
}

InputType inputType(const QString &name)
{
    static const QHash<QString, InputType> types{{"hidden", InputType::Hidden},     {"email", InputType::Email},
                                                 {"password", InputType::Password}, {"checkbox", InputType::Checkbox},
                                                 {"radio", InputType::Radio},       {"submit", InputType::Submit}};
    // A missing type, or one that isn't listed, such as tel or number, becomes a plain text field.
    return types.value(name.toLower(), InputType::Text);
}

bool isChoice(InputType type)
{
    return type == InputType::Checkbox || type == InputType::Radio;
}

bool isPlainText(InputType type)
{
    return type == InputType::Text || type == InputType::Email || type == InputType::TextArea;
}

} // namespace

QSize WebForms::Field::size() const
{
    constexpr int width = 280; // fits the narrowest phone
    return isChoice(type) ? QSize(32, 32) : QSize(width, type == Type::TextArea ? 112 : 44);
}

// The attributes of a tag. They are decoded only when they are used.
class WebForms::Attributes
{
public:
    // Holds its own list, because replaceElement() and replaceSelect() move the tokenizer on
    // before they have read all attributes.
    explicit Attributes(const HtmlTokenizer &tag) : attributes_(tag.attributes()) {}

    bool contains(QStringView name) const { return find(name) != attributes_.end(); }
    QString operator[](QStringView name) const { return value(name, {}); }
    // The alternative is for a missing attribute only. One that is present but empty gives an
    // empty string.
    QString value(QStringView name, const QString &otherwise) const
    {
        const auto found = find(name);
        return found == attributes_.end() ? otherwise : decodeEntities(found->value.toString());
    }

private:
    std::vector<HtmlTokenizer::Attribute>::const_iterator find(QStringView name) const
    {
        // Names in HTML ignore case, and the first of several equal attributes counts.
        return std::ranges::find_if(attributes_, [name](const HtmlTokenizer::Attribute &attribute) {
            return attribute.name.compare(name, Qt::CaseInsensitive) == 0;
        });
    }

    const std::vector<HtmlTokenizer::Attribute> attributes_;
};

WebForms::WebForms(const QString &html)
{
    constexpr qsizetype longestLabel = 1000;
    HtmlTokenizer labels(html);
    for (Token token; (token = labels.next()) != Token::End;) {
        if (token != Token::StartTag || labels.name() != u"label")
            continue;
        // The last label for an id wins. The limit counts the markup too, which is removed when
        // addField() uses the label.
        if (const QString id = Attributes(labels)[u"for"]; !id.isEmpty())
            labelsById_.insert(id, labels.takeContent().left(longestLabel).toString());
    }

    // Scripts are listed so that they vanish with their content: replaceElement() makes no field
    // of them and returns an empty string.
    static const QSet<QString> elements{"input", "textarea", "select", "button", "script"};
    HtmlTokenizer tokens(html);
    for (Token token; (token = tokens.next()) != Token::End;) {
        const bool isStart = token == Token::StartTag;
        if (token != Token::Text && tokens.name() == u"form")
            html_ += isStart ? startForm(Attributes(tokens)) : endForm();
        else if (isStart && elements.contains(tokens.name()))
            html_ += replaceElement(tokens);
        else
            html_ += tokens.source();
    }
}

QString WebForms::startForm(const Attributes &attributes)
{
    isInsideForm_ = true;
    // The newest form is the current one, which new fields refer to as forms_.size() - 1. A method
    // other than post, or none, means GET.
    forms_.push_back({attributes[u"action"], attributes[u"method"].toLower() == u"post"});
    return "<div>";
}

QString WebForms::endForm()
{
    isInsideForm_ = false;
    return "</div>";
}

QString WebForms::replaceElement(HtmlTokenizer &tokens)
{
    const QString tag = tokens.name();
    const Attributes attributes(tokens);
    // Taken before the checks below, so that a rejected element disappears together with its
    // content. An input has no content to take.
    const QStringView content = tag == u"input" ? QStringView() : tokens.takeContent();
    // These do nothing without scripts, or would read local files.
    static const QStringList unsupportedTypes{"button", "reset", "file", "image"};
    // Being inside a form also guarantees that forms_ isn't empty, so forms_.size() - 1 is a valid
    // index for the fields added below.
    if (!isInsideForm_ || fields_.size() == maxFields || attributes.contains(u"disabled")
        || unsupportedTypes.contains(attributes[u"type"].toLower()))
        return {};

    if (tag == u"input") {
        const InputType type = inputType(attributes[u"type"]);
        // A checkbox or radio button without a value sends "on", as in browsers. For a submit
        // button, the value is also the caption.
        const QString value = attributes.value(u"value", isChoice(type) ? "on" : "");
        return addField(type, attributes, value, type == InputType::Submit ? value : QString());
    }
    if (tag == u"textarea")
        return addField(InputType::TextArea, attributes, decodeEntities(content.toString()));
    if (tag == u"button")
        return addField(InputType::Submit, attributes, attributes[u"value"], withoutMarkup(content));
    return tag == u"select" ? replaceSelect(attributes, content) : QString();
}

QString WebForms::replaceSelect(const Attributes &attributes, QStringView options)
{
    const QString name = attributes[u"name"];
    const size_t first = fields_.size();
    QString html;
    HtmlTokenizer tokens(options);
    // The loop has no step of its own. An option reads the token after it, which is either its
    // text or already the next tag, and the following pass looks at that token again. An empty
    // option therefore doesn't swallow the one after it.
    for (Token token = tokens.next(); token != Token::End && fields_.size() < maxFields;) {
        if (token != Token::StartTag || tokens.name() != u"option") {
            token = tokens.next();
            continue;
        }
        const Attributes own(tokens);
        token = tokens.next();
        const QString text = token == Token::Text ? withoutMarkup(tokens.source()) : QString();
        html += "<br>" + add({InputType::Radio, forms_.size() - 1, name, own.value(u"value", text), text, {}})
            + text.toHtmlEscaped();
        // The first option is chosen at once, as in a closed list. One marked as selected takes
        // over, because choose() clears the rest of the group, so the last marked one wins.
        if (fields_.size() == first + 1 || own.contains(u"selected"))
            choose(fields_.size() - 1);
    }
    return html;
}

QString WebForms::addField(InputType type, const Attributes &attributes, const QString &value, const QString &label)
{
    const QString placeholder = attributes[u"placeholder"], id = attributes[u"id"];
    const QString unlabelled = isChoice(type) ? value : placeholder;
    // A caption passed as label comes first, then aria-label, then the label element for the id,
    // and finally the placeholder, or the value of a choice.
    const QString accessibleName =
        attributes.value(u"aria-label", labelsById_.contains(id) ? withoutMarkup(labelsById_.value(id)) : unlabelled);
    const QString html = add(
        {type, forms_.size() - 1, attributes[u"name"], value, label.isEmpty() ? accessibleName : label, placeholder});
    // A new field starts unchecked, so the toggle in choose() turns a checkbox on.
    if (attributes.contains(u"checked"))
        choose(fields_.size() - 1);
    return html;
}

QString WebForms::add(const Field &field)
{
    const size_t index = fields_.size();
    fields_.push_back(field);
    // A hidden field is stored for the submission, but takes no space in the page.
    if (field.type == InputType::Hidden)
        return {};
    return QString(R"(<img src="%1" width="%2" height="%3" style="vertical-align: middle">)")
        .arg(placeholderName(index))
        .arg(field.size().width())
        .arg(field.size().height());
}

void WebForms::choose(size_t index)
{
    Field &chosen = fields_[index];
    if (chosen.type != InputType::Radio) {
        chosen.isChecked = !chosen.isChecked;
        return;
    }
    // A group shares the form and the name. The chosen button is recognised by its address, as
    // others may have equal values, and choosing it again leaves it checked.
    for (Field &field : fields_) {
        if (field.type == InputType::Radio && field.form == chosen.form && field.name == chosen.name)
            field.isChecked = &field == &chosen;
    }
}

WebForms::Input WebForms::input() const
{
    Input input;
    for (const Field &field : fields_) {
        // Several checked boxes can share a name; the multi-hash keeps an entry for each.
        if (isPlainText(field.type) || (isChoice(field.type) && field.isChecked))
            input.insert(field.name, field.value);
    }
    return input;
}

void WebForms::setInput(const Input &input)
{
    for (Field &field : fields_) {
        // input() records only checked choices, so a missing pair means unchecked. For a text, a
        // missing name leaves the page's own value.
        if (isChoice(field.type))
            field.isChecked = input.contains(field.name, field.value);
        else if (isPlainText(field.type) && input.contains(field.name))
            field.value = input.value(field.name);
    }
}

URLRequest WebForms::submission(size_t index, const QUrl &page) const
{
    const Field &submitter = fields_[index];
    QByteArrayList pairs;
    for (const Field &field : fields_) {
        // Of the submit buttons, just the pressed one is sent, and choices only when checked. If
        // the text field q holds "a b" and the pressed button go has the value 1, the pairs become
        // q=a%20b&go=1.
        const bool isSent =
            field.type == InputType::Submit ? &field == &submitter : !isChoice(field.type) || field.isChecked;
        if (isSent && field.form == submitter.form && !field.name.isEmpty())
            pairs += QUrl::toPercentEncoding(field.name) + '=' + QUrl::toPercentEncoding(field.value);
    }

    const Form &form = forms_[submitter.form];
    // A relative action is resolved against the page, and an empty one gives the page's own
    // address.
    URLRequest request{.url = page.resolved(QUrl(form.action))};
    if (form.isPost) {
        request.method = "POST";
        request.headers.set("Content-Type", "application/x-www-form-urlencoded");
        request.body = pairs.join('&');
    } else {
        // Replaces a query that the action already has, as browsers do for GET.
        request.url.setQuery(QString::fromLatin1(pairs.join('&')));
    }
    return request;
}
