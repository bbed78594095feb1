"""Object templates: `*.xml` files that hold one <Template>, or several inside <Templates>."""
from xml.parsers import expat

from .. import cache
from ..model import CookError, Entry, Job, sources


def entries(source, xml):
    """An entry for each template in the text. Cookers that generate templates use this too."""
    keys = []
    parser = expat.ParserCreate()

    def on_element(tag, attributes):
        if tag != "Template":
            return
        if "key" not in attributes:
            raise CookError(source, parser.CurrentLineNumber, "a template needs a key")
        keys.append(attributes["key"])

    parser.StartElementHandler = on_element
    try:
        parser.Parse(xml, True)
    except expat.ExpatError as error:
        raise CookError(source, error.lineno, expat.ErrorString(error.code)) from None
    file = cache.text(xml, ".xml")
    return [Entry("template", key, file) for key in keys]


def cook_templates(source):
    return entries(source, source.read_text(encoding="utf-8"))


def jobs():
    return (Job(source, cook_templates) for source in sources("*.xml"))
